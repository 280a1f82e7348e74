namespace Tidemark.Game;

/// <summary>A way into a cave or out of it. A hero who leaves by the way out behind the boss has won the cave.</summary>
public sealed partial class CaveGate : BaseGate
{
    [Authored(Names = typeof(LevelNames))] private string _targetLevel = "";
    [Authored] private BossChestResourceAction? _chestAction;   // the boss's chest, which opens the way out behind the boss; other gates have none
    [Authored] private SceneObject? _lock;                      // bars before the gate
    [Authored] private bool _isGateAtLevel;                     // leads from an island into a cave
    [Authored] private string _id = "";                         // under this key the save keeps the name of the cave to which the gate leads

    private bool _opened;
    private bool _bossWasKilled;
    private GameSaveData? _save;

    public event Action? OnCaveUnlocked;

    public string Id => _id;
    public bool Opened => GetTimeToUpdate() <= 0;
    public string SceneName => Location.Instance?.LevelName ?? "";

    public override bool SkipTimerEnable => GameSettings.Instance.IsCaveSkipTimerEnable;
    public override string SkipPlacement => "fast_mfzs";
    public override string SkipTicketPlacement => "SkipTimerCave";
    public override bool IsExit => _chestAction is not null;

    public override string TargetLevel
    {
        get
        {
            var island = GameSaveData.Current.LastIslandLocation;
            if (IsExit)
                return string.IsNullOrWhiteSpace(_targetLevel) ? island : _targetLevel;
            if (Location.Instance is { IntroScene: true })
                return _targetLevel;
            return _isGateAtLevel ? ChooseCave(island) : island;
        }
    }

    /// <summary>Where the hero goes after the victory over the boss: to the boss's chest, and then to this gate.</summary>
    public Transform? NextStep => !IsExit || !_bossWasKilled ? null : _opened ? Transform : _chestAction!.Transform;

    public void SetTargetLevel(string value) => _targetLevel = value;

    public override float GetTimeToUpdate() => GameSaveData.Current.IslandCaveTimeToUpdate();

    public void Unlock()
    {
        OnCaveUnlocked?.Invoke();
        ShowTrigger();
        _opened = true;
        _lock?.SetActive(false);
        HideTimer();
    }

    protected override void OnEnabled()
    {
        if (_chestAction is not null)
        {
            if (!_bossWasKilled)
                HideTrigger();
            _chestAction.Opened += Open;
        }
        _save = GameSaveData.Current;
        _save.BossKilled += OnBossKilled;
        if (IsExit && !_bossWasKilled)
            _lock?.SetActive(true);
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _chestAction?.Opened -= Open;
        _save?.BossKilled -= OnBossKilled;
    }

    protected override void OnStarted() => StartRoutine(FindBossRoutine());

    protected override void OnGateTimerEnd()
    {
        base.OnGateTimerEnd();
        Unlock();
    }

    protected override void ResetUpdateTime() => GameSaveData.Current.ClearIslandCaveUpdateTime();

    private string ChooseCave(string island)
    {
        var save = GameSaveData.Current;
        var cave = save.GetNextCave(_id);
        if (string.IsNullOrWhiteSpace(cave))
        {
            cave = _targetLevel;
            Log.Error($"Logicat error: cave id = {_id}, lastIslandLocation = {island}");
        }
        if (!string.IsNullOrWhiteSpace(cave))
            save.SetCaveGate(_id, cave);
        return cave;
    }

    // The boss may have fallen on an earlier visit.
    private IEnumerator<Wait> FindBossRoutine()
    {
        yield return Location.WaitForSpawnPlayer;
        if (CaveEnemySet.Instance is { IsBossAlive: false })
            OnBossKilled();
    }

    private void OnBossKilled()
    {
        _bossWasKilled = true;
        if (IsExit)
            _lock?.SetActive(false);
    }

    private void Open()
    {
        ShowTrigger();
        _opened = true;
    }
}
