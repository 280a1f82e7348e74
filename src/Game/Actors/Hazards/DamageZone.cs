using System.Numerics;

namespace Tidemark.Game;

/// <summary>An area that hurts continuously while it is active.</summary>
public sealed class DamageZone : BaseDamageZone
{
    private const float FeedbackPeriod = 0.2f;              // seconds

    [Authored] private float _damagePerSecond = 1;
    [Authored] private Vfx? _vfx;
    [Authored] private bool _activateOnEnble;
    [Authored] private NavObstacle? _obstacle;              // while somebody is in the area, other characters walk around it

    private Routine? _damageRoutine;
    private float _untilFeedback;

    public override float Damage { get => _damagePerSecond; set => _damagePerSecond = value; }

    public bool Covers(Vector3 place) => GetComponent<Collider>() is { } area && area.Bounds.Contains(place);

    public void Activate(bool value)
    {
        if (value == _damageRoutine is { IsRunning: true })
            return;
        if (value)
        {
            _damageRoutine = StartRoutine(DamageRoutine());
            return;
        }
        _damageRoutine!.Stop();
        _vfx?.Stop();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_activateOnEnble)
            Activate(true);
    }

    protected override void OnBeginInteraction(CharacterHealth target) => _obstacle?.Enabled = true;
    protected override void OnEndInteraction(CharacterHealth target) => _obstacle?.Enabled = false;

    private IEnumerator<Wait> DamageRoutine()
    {
        _vfx?.Play();
        while (true)
        {
            PlayFeedback();
            HurtAll(_damagePerSecond * World.Clock.DeltaTime);
            yield return Wait.Frame;
        }
    }

    private void PlayFeedback()
    {
        _untilFeedback = Targets.Count == 0 ? 0 : _untilFeedback - World.Clock.DeltaTime;
        if (!PlaysFeedback || _untilFeedback >= 0)
            return;
        FeedbacksLibrary.Instance?.TrapHit.Play();
        _untilFeedback = FeedbackPeriod;
    }
}
