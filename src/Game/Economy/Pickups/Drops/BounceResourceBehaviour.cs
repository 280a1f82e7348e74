using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a pickup pop up on the spot, out of a puff of smoke.</summary>
public sealed class BounceResourceBehaviour : ResourceBehaviour
{
    private const float PopTime = 0.2f;

    protected override void OnDisabled() => World.Tweens.Kill(this);

    protected override IEnumerator<Wait> InitializeRoutine(Vector3 position, Action<bool>? ready)
    {
        CustomVfx.Create(CustomVfxType.FxFirePoof, Transform.Position);
        Mesh.LocalScale = Vector3.Zero;
        World.Tweens.Sequence()
            .Append(Mesh.ScaleTo(1.3f, PopTime))
            .Append(Mesh.ScaleTo(1, PopTime))
            .AppendCallback(() => ready?.Invoke(true))
            .SetId(this);
        yield break;
    }
}
