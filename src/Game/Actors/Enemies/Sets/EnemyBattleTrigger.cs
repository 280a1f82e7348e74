using System.Numerics;

namespace Tidemark.Game;

/// <summary>The area of a fight with one great enemy. During the fight the HUD is hidden, the enemy's health is shown, and other music plays.</summary>
public sealed class EnemyBattleTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float Breather = 2;                       // seconds of calm after which the fight is over
    private const float RestDistance = 4;                   // metres; a hero who rests farther away from the area gives up the fight

    [Authored(IsMain = true)] private AIEnemy? _enemy;
    [Authored] private AIEnemySpawnPoint? _spawnPoint;      // for an enemy that is made only when the hero enters its cave

    private bool _killed;
    private bool _isFight;
    private float _calm;                                    // seconds since the last sign that the fight goes on
    private Collider _ring = null!;

    /// <summary>Hides the HUD for a fight, or brings it back.</summary>
    public static void MakeRoom(bool isFight)
    {
        if (HudManager.HasInstance)
            GameHudManager.Instance?.ShowGameGroup(!isFight);
        GameSession.Instance?.SetCanvasGroupsAlpha(isFight ? 0 : 1, 0);
        Doings.Current.IsInRing = isFight;
    }

    protected override void OnStarted()
    {
        _ring = GetComponent<Collider>()!;
        _enemy ??= _spawnPoint?.Enemy;
        _enemy?.Killed += OnEnemyKilled;
        _enemy?.Health?.Struck += OnEnemyStruck;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ShowFight(false);
        _isFight = false;
    }

    // The fight may go on after the hero has stepped out of the area.
    protected override void OnUpdate()
    {
        if (!_isFight || Targets.Count > 0)
            return;
        _calm = _enemy is { IsFighting: true } || IsPausing() ? 0 : _calm + World.Clock.DeltaTime;
        if (_calm > Breather)
            EndFight();
    }

    protected override void OnBeginInteraction(PlayerCharacter target) => BeginFight();

    /// <summary>Whether the hero only rests near the area, and the enemy is still wounded.</summary>
    private bool IsPausing()
    {
        if (_enemy?.Health is not { } enemy || enemy.IsHealthFull() || Location.Instance?.PlayerCharacter is not { Health.Alive: true } hero)
            return false;
        var place = hero.Transform.Position;
        return Vector3.Distance(_ring.ClosestPoint(place), place) < RestDistance;
    }

    private void OnEnemyStruck(DamageSource? attacker)
    {
        if (attacker is not null && attacker == Location.Instance?.PlayerCharacter?.Health)
            BeginFight();
    }

    private void BeginFight()
    {
        _calm = 0;
        // The enemy may have fallen on an earlier visit.
        if (_isFight || _killed || _enemy is not { IsAlive: true })
            return;
        _isFight = true;
        ShowFight(true);
        Location.Instance?.StartCombatMusic();
    }

    private void EndFight()
    {
        ShowFight(false);
        if (_isFight)
            Location.Instance?.StartLevelMusic();
        _isFight = false;
    }

    private void ShowFight(bool value)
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
        EndFight();
    }
}
