using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the player hear the level from where the hero is. The listener does not turn with the hero.</summary>
public sealed class PlayerListenerController : Component
{
    [Authored] private Vector3 _worldOrientation = Vector3.UnitZ;

    protected override void OnEnabled() => SoundFennelger.Instance?.Listener?.Enabled = false;
    protected override void OnDisabled() => SoundFennelger.Instance?.Listener?.Enabled = true;
    protected override void OnLateUpdate() => Transform.Forward = _worldOrientation;
}
