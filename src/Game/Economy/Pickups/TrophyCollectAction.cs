using System.Numerics;

namespace Tidemark.Game;

/// <summary>A new tool or weapon is held up before it is put away: it leaps over the head of its new owner, turns once and shines.</summary>
public sealed class TrophyCollectAction : BaseResourceCollectAction
{
    private const float MomentTime = 1;             // seconds, like all times here
    private const float LeapTime = 0.4f;
    private const float StayTime = 0.5f;
    private const float ShrinkTime = 0.15f;
    private const float Height = 3.1f;              // metres over his feet
    private const float Size = 1.2f;

    [Authored] private Transform _mesh = null!;
    [Authored] private ToolResource? _tool;
    [Authored] private InventoryResource? _item;
    [Authored] private ParticleSystem? _rays;
    [Authored] private AudioClip? _sound;

    public override IEnumerator<Wait> Collect(Transform target, float time, Action<Transform> collected, Action destroy)
    {
        Moments.Current.Begin(MomentRank.Find, MomentTime);
        var (start, mesh, size) = (Transform.Position, _mesh, _mesh.LocalScale);
        // What is won counts at once; a tool does already.
        if (_tool is null)
            collected(target);
        FeedbacksLibrary.PlaySound(_sound);
        Location.Instance?.PlayerCharacter?.Cheer();
        Moments.AnnounceKey(_tool is null ? _item?.Type + "_name_key" : GameSettings.Instance.GetUpgradeDescriptor(_tool.Type).NameKey, MomentTime);
        _rays?.Play();
        for (var passed = 0f; passed < LeapTime + StayTime && target.IsAlive(); passed += World.Clock.DeltaTime)
        {
            var leap = Math.Clamp(passed / LeapTime, 0, 1);
            var eased = 1 - (1 - leap) * (1 - leap);
            Transform.Position = Vector3.Lerp(start, target.Position + Vector3.UnitY * Height, eased);
            mesh.LocalScale = size * float.Lerp(1, Size, eased);
            mesh.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Tau * eased);
            yield return Wait.Frame;
        }
        _rays?.Stop();
        for (var left = 1f; left > 0 && target.IsAlive(); left -= World.Clock.DeltaTime / ShrinkTime)
        {
            Transform.Position = target.Position + Vector3.UnitY * float.Lerp(1, Height, left);
            mesh.LocalScale = size * (Size * left);
            yield return Wait.Frame;
        }
        (mesh.LocalScale, mesh.LocalRotation) = (size, Quaternion.Identity);
        if (_tool is not null)
            collected(target);
        destroy();
    }
}
