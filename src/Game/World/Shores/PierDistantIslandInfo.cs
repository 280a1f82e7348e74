using System.Numerics;

namespace Tidemark.Game;

/// <summary>Points to the ship once an island has nothing left to do.</summary>
public sealed class PierDistantIslandInfo : Component
{
    private const float Delay = 0.5f;                           // seconds
    private const float Height = 2;                             // metres above the ship

    [Authored] private FocusCameraInfoAction _focusCameraInfoAction = null!;
    [Authored] private Transform _ship = null!;

    private MissionsManager? _missions;
    private bool _hintWasShown;
    private HintArrow? _hintArrow;

    public Transform? GetShip() => _ship.IsAlive() ? _ship : null;

    public void ShowHint()
    {
        if (_hintWasShown)
            return;
        _hintWasShown = true;
        World.Tweens.Sequence().AppendInterval(Delay).AppendCallback(() =>
        {
            if (!_hintArrow.IsAlive())
                _hintArrow = HintArrow.Create(_ship.Position + Height * Vector3.UnitY);
            _focusCameraInfoAction.SetTarget(GetShip);
            _focusCameraInfoAction.Execute(null, null);
        }).SetUnscaled().SetId(this);
    }

    protected override void OnCreated()
    {
        _missions = MissionsManager.Instance;
        _missions?.MissionCompleted += OnMissionCompleted;
    }

    protected override void OnDestroyed()
    {
        if (_missions.IsAlive())
            _missions.MissionCompleted -= OnMissionCompleted;
        if (_hintArrow.IsAlive())
            _hintArrow.Destroy();
        World.Tweens.Kill(this);
    }

    private void OnMissionCompleted(Mission mission)
    {
        if (_missions is { HasIncompleteMissions: false })
            ShowHint();
    }
}
