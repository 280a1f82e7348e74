namespace Tidemark.Game;

/// <summary>Makes room for a fight with one great enemy: only his health is seen, and the music rises.</summary>
public sealed class EnemyBattleTrigger : BehaviourTrigger<PlayerCharacter>
{
    [Authored(IsMain = true)] private AIEnemy? _enemy;
    [Authored] private AIEnemySpawnPoint? _spawnPoint;      // for one who comes only with his cave

    private bool _killed;
    private bool _isMusicOn;

    /// <summary>Takes everything off the picture that has no part in the fight, or brings it back.</summary>
    public static void MakeRoom(bool isFight)
    {
        if (HudManager.HasInstance)
            GameHudManager.Instance?.ShowGameGroup(!isFight);
        GameSession.Instance?.SetCanvasGroupsAlpha(isFight ? 0 : 1, 0);
        Airspace.Current.IsInRing = isFight;
    }

    protected override void OnStarted()
    {
        _enemy ??= _spawnPoint?.Enemy;
        _enemy?.Killed += OnEnemyKilled;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StartFight(false);
    }

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        // He may have fallen on an earlier visit.
        if (_killed || _enemy is not { IsAlive: true })
            return;
        StartFight(true);
        if (_isMusicOn)
            return;
        _isMusicOn = true;
        Location.Instance?.StartCombatMusic();
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        if (_killed)
            return;
        StartFight(false);
        EndMusic();
    }

    private void StartFight(bool value)
    {
        MakeRoom(value);
        if (value)
            _enemy?.Health?.ShowHealthBar();
        else
            _enemy?.Health?.HidewHealthBar();
    }

    private void OnEnemyKilled(AIEnemy enemy)
    {
        _killed = true;
        StartFight(false);
        EndMusic();
    }

    private void EndMusic()
    {
        if (_isMusicOn)
            Location.Instance?.StartLevelMusic();
        _isMusicOn = false;
    }
}
