namespace Tidemark.Game;

/// <summary>Makes room for a fight with one great enemy: only his health is seen, and the music rises.</summary>
public sealed class EnemyBattleTrigger : BehaviourTrigger<PlayerCharacter>
{
    [Authored(IsMain = true)] private AIEnemy? _enemy;
    [Authored] private AIEnemySpawnPoint? _spawnPoint;      // for one who comes only with his cave

    private bool _killed;
    private bool _isMusicOn;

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
        if (HudManager.HasInstance)
            GameHudManager.Instance?.ShowGameGroup(!value);
        if (value)
            _enemy?.Health?.ShowHealthBar();
        else
            _enemy?.Health?.HidewHealthBar();
        GameSession.Instance?.SetCanvasGroupsAlpha(value ? 0 : 1, 0);
        Airspace.Current.IsInRing = value;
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
