using System.Numerics;

namespace Tidemark.Game;

/// <summary>An effect that any feature lets off at a place. It goes back to its pool by itself.</summary>
public sealed class CustomVfx : TypedFactoryProduct<CustomVfxType>
{
    [Authored] private float _lifeTime = 3;     // seconds

    public static CustomVfx Create(CustomVfxType type, Vector3 position)
    {
        var effect = CustomVfxFactory.Instance.Create(type);
        effect.Transform.Position = position;
        effect.Transform.Rotation = Quaternion.Identity;
        effect.DestroyWithDelay(effect._lifeTime);
        return effect;
    }
}
