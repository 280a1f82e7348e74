using System.Numerics;

namespace Tidemark.Game;

/// <summary>Points to the way out of the level, mostly the ship, once all missions there are done.</summary>
public sealed class PierDistantIslandInfo : Component
{
    private const float Delay = 0.5f;                           // seconds
    private const float Height = 2;                             // metres above the goal

    [Authored] private FocusCameraInfoAction _focusCameraInfoAction = null!;
    [Authored] private Transform _ship = null!;
    [Authored] private Sprite? _icon;
    [Authored] private string _errandKey = "sail_home_key";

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
            StartRoutine(Lead());
            _focusCameraInfoAction.SetTarget(() => FindStone()?.Transform ?? GetShip());
            _focusCameraInfoAction.Execute(null, null);
        }).SetUnscaled().SetId(this);
    }

    protected override void OnCreated()
    {
        _missions = MissionsManager.Instance;
        _missions?.MissionCompleted += OnMissionCompleted;
    }

    protected override void OnStarted() => StartRoutine(PointBack());

    protected override void OnDestroyed()
    {
        if (_missions.IsAlive())
            _missions.MissionCompleted -= OnMissionCompleted;
        if (_hintArrow.IsAlive())
            _hintArrow.Destroy();
        World.Tweens.Kill(this);
    }

    // A player who comes back to a finished island knows the way out, so the camera stays with the hero.
    private IEnumerator<Wait> PointBack()
    {
        yield return Location.WaitForSpawnPlayer;
        if (_missions is { Missions.Count: > 0, HasIncompleteMissions: false })
            yield return Wait.For(Lead());
    }

    private IEnumerator<Wait> Lead()
    {
        // If the boss's chest still holds a stone, the way leads there first: a player who sailed home without the stone would have to come back.
        if (FindStone() is { } chest)
        {
            ShowErrand("take_stone_home_key");
            PointAt(chest.Transform.Position);
            while (chest.IsAlive() && chest.HoldsFind)
                yield return Wait.Seconds(Delay);
        }
        else
        {
            ShowErrand(ShipGate.LeadsOn ? "set_sail_here_key" : _errandKey);
        }
        // The arrow does not point at the ship herself: her sail would hide it, and nobody gets aboard over her stern.
        PointAt((GetComponent<ShipGate>()?.Trigger?.Transform ?? _ship).Position);
    }

    private BossChestResourceAction? FindStone() => World.FindAll<BossChestResourceAction>().Find(static chest => chest.HoldsFind);

    /// <summary>Says on the task card what to do next, as this island has no mission left to say it.</summary>
    private void ShowErrand(string key)
    {
        GameSession.Instance?.InitializeTaskCard(new TaskCardData { TargetIcon = _icon, PrizeIcon = _icon, DescriptionKey = key, TargetValue = 1 });
    }

    private void PointAt(Vector3 goal)
    {
        if (_hintArrow.IsAlive())
            _hintArrow.Destroy();
        _hintArrow = HintArrow.Create(goal + Height * Vector3.UnitY, goal);
    }

    private void OnMissionCompleted(Mission mission)
    {
        if (_missions is { HasIncompleteMissions: false })
            ShowHint();
    }
}
