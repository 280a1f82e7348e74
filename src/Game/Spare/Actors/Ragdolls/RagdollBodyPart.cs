using System.Numerics;

namespace Tidemark.Game;

/// <summary>Remembers how a limb lay, and leads it from there back into the animation.</summary>
public sealed class RagdollBodyPart : Component
{
    private bool _blendRotationOnly;

    public Vector3 CachedPosition { get; private set; }
    public Quaternion CachedRotation { get; private set; }

    public void Init(bool blendRotationOnly) => _blendRotationOnly = blendRotationOnly;

    public void Cache() => (CachedPosition, CachedRotation) = (Transform.Position, Transform.Rotation);

    /// <param name="t">0 where the limb lay, 1 where the animation has it.</param>
    public void Blend(float t)
    {
        t = Math.Clamp(t, 0, 1);
        Transform.Rotation = Quaternion.Slerp(CachedRotation, Transform.Rotation, t);
        if (!_blendRotationOnly)
            Transform.Position = Vector3.Lerp(CachedPosition, Transform.Position, t);
    }
}
