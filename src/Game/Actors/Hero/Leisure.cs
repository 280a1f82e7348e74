using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the hero pass the time while nobody steers him: he turns to the player, looks over the sea, stretches.</summary>
public sealed class Leisure : Component
{
    private const float Patience = 3.5f;                    // seconds until the hero turns round, and between his pastimes
    private const float TurnSpeed = 260;                    // degrees a second
    private const float ToPlayer = 180;                     // degrees; in this direction the hero looks into the camera

    private static readonly int Turn = Animator.Id("Leisure_About");
    private static readonly int[] Pastimes = [Animator.Id("Leisure_Gaze"), Animator.Id("Leisure_Wipe"), Animator.Id("Leisure_Stretch")];

    [Authored] private Animator _animator = null!;
    [Authored] private BodySway _sway = null!;

    private Vector3 _place;
    private float _idleTime;
    private int _next;
    private bool _hasTurned;

    protected override void OnEnabled() => Begin();

    protected override void OnUpdate()
    {
        var doing = _animator.CurrentState().Name;
        if (Transform.Position != _place || doing is not ("Idle" or "About" or "Gaze" or "Wipe" or "Stretch"))
        {
            Begin();
            return;
        }
        if (_hasTurned)
            TurnToPlayer();
        if (doing != "Idle")
            return;
        _idleTime += World.Clock.DeltaTime;
        if (_idleTime < Patience)
            return;
        _idleTime = 0;
        _animator.SetTrigger(_hasTurned ? Pastimes[_next++ % Pastimes.Length] : Turn);
        _hasTurned = true;
    }

    private void Begin()
    {
        (_place, _idleTime, _hasTurned) = (Transform.Position, 0, false);
        _sway.Aside = 0;
    }

    private void TurnToPlayer()
    {
        var missing = Numbers.DeltaAngle(Vectors.Degrees(Transform.Parent!.Rotation).Y + _sway.Aside, ToPlayer);
        var step = TurnSpeed * World.Clock.DeltaTime;
        _sway.Aside += Math.Clamp(missing, -step, step);
    }
}
