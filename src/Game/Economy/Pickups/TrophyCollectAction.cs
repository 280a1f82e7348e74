using System.Numerics;

namespace Tidemark.Game;

/// <summary>Holds up a new find over the hero's head before he puts it away.</summary>
public sealed class TrophyCollectAction : BaseResourceCollectAction
{
    private const float MomentTime = 1;             // seconds, like all times here
    private const float LeapTime = 0.4f;
    private const float StayTime = 0.5f;
    private const float ShrinkTime = 0.15f;
    private const float Height = 3.1f;              // metres over the hero's feet

    [Authored] private Transform _mesh = null!;
    [Authored] private float _size = 1.2f;          // times its size on the ground
    [Authored] private ToolResource? _tool;
    [Authored] private InventoryResource? _item;
    [Authored] private ParticleSystem? _rays;
    [Authored] private AudioClip? _sound;

    public override IEnumerator<Wait> Collect(Transform target, float time, Action<Transform> collected, Action destroy)
    {
        Moments.Current.Begin(MomentRank.Find, MomentTime);
        var (start, mesh, size) = (Transform.Position, _mesh, _mesh.LocalScale);
        // This call lets stars burst around the hero. For a tool they come at the end instead.
        if (_tool is null)
            collected(target);
        FeedbacksLibrary.PlaySound(_sound);
        Location.Instance?.PlayerCharacter?.Cheer();
        if (FindNameKey() is { } name)
            Moments.AnnounceKey(name, MomentTime);
        _rays?.Play();
        for (var passed = 0f; passed < LeapTime + StayTime && target.IsAlive(); passed += World.Clock.DeltaTime)
        {
            var leap = Math.Clamp(passed / LeapTime, 0, 1);
            var eased = 1 - (1 - leap) * (1 - leap);
            Transform.Position = Vector3.Lerp(start, target.Position + Vector3.UnitY * Height, eased);
            mesh.LocalScale = size * float.Lerp(1, _size, eased);
            mesh.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Tau * eased);
            yield return Wait.Frame;
        }
        _rays?.Stop();
        for (var left = 1f; left > 0 && target.IsAlive(); left -= World.Clock.DeltaTime / ShrinkTime)
        {
            Transform.Position = target.Position + Vector3.UnitY * float.Lerp(1, Height, left);
            mesh.LocalScale = size * (_size * left);
            yield return Wait.Frame;
        }
        (mesh.LocalScale, mesh.LocalRotation) = (size, Quaternion.Identity);
        if (_tool is not null)
            collected(target);
        destroy();
    }

    private string? FindNameKey() =>
        _tool is not null ? GameSettings.Instance.GetUpgradeDescriptor(_tool.Type).NameKey : _item is not null ? _item.Type + "_name_key" : null;
}
