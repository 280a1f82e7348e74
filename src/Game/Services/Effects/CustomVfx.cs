using System.Numerics;

namespace Tidemark.Game;

/// <summary>An effect that any feature can start at a place. It returns to its pool by itself.</summary>
public sealed class CustomVfx : TypedFactoryProduct<CustomVfxType>
{
    private const float Rest = 0.2f;            // seconds between the last particle and the return to the pool


    public static CustomVfx Create(CustomVfxType type, Vector3 position)
    {
        var effect = CustomVfxFactory.Instance.Create(type);
        effect.Transform.Position = position;
        effect.Transform.Rotation = Quaternion.Identity;
        effect.DestroyWithDelay(effect.GetComponent<ParticleSystem>()!.Effect!.WholeTime + Rest);
        return effect;
    }
}
