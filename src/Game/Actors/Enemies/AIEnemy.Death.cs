using System.Numerics;

namespace Tidemark.Game;

// What the death of an enemy brings, and how the enemy respawns.
public sealed partial class AIEnemy
{
    private const float AppearTime = 1;             // seconds

    protected override void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        _push?.Stop();
        base.OnKilled(attacker, respawnAtNearestPoint);
        GameSaveData.Current.AddEnemyKilled(Type);
        // The death is noted at once, or the player could win the rewards twice after a crash.
        if (StaysDead && CaveEnemySet.Instance is { } cave && cave.Enemies.Contains(this))
            IslandCaveStateContainer.SetEntityHealthCondition(EntityId.Id, 0);
        if (_isBoss)
            CelebrateBoss();
        else if (!GameSurroundings.Current.IsIntroScene)
            RewardKill();
        if (!_disableDrop && !GameSurroundings.Current.IsIntroScene)
            _drop?.Drop(_isBoss);

        if (Health is { ActiveInDeath: true })
        {
            StopInternalRoutines();
            SetWorking(false);
            Animator.DoCharacterAction(CharacterAction.Death);
        }
        else
        {
            Destroy();
        }
        if (_skipSpawnDeath)
            return;
        var body = AIEnemyDeath.Create(Type, _skinSelector?.Index ?? 0, Transform, fast: false);
        if (Animator.GetComponent<Model>() is { } look && GetComponent<SpringyBody>() is { } figure)
            body.Dress(look, figure.Size);
        if (_isBoss)
            body.Sway();
    }

    private static IEnumerator<Wait> RespawnRoutine(AIEnemyType type, float time, Vector3 position, Quaternion rotation)
    {
        yield return Wait.Seconds(time);
        CustomVfx.Create(CustomVfxType.FxEnemyRespawn, position);
        yield return Wait.Seconds(AppearTime);
        Create(type, position, rotation, disableDrop: false);
    }

    private void CelebrateBoss()
    {
        GameSaveData.Current.KilledBossCount++;
        GameSaveData.Current.AddPlayerXP(GameSettings.Instance.BossKillXP, Transform.Position);
        // ToUpperInvariant, as the rules of the player's language take as long as four ticks to load.
        BossFall.Play(Transform.Position, GameSurroundings.Current.GetText("enemy_defeated_key").ToUpperInvariant());
    }

    private void RewardKill()
    {
        var level = Location.Instance;
        var respawnTime = GameSettings.Instance.RespawnEnemyTime;
        // The level runs the wait for the respawn, because the pool may have made another enemy of this object by then.
        if (respawnTime > 0 && GameSurroundings.Current.IsBattleZone && level is { IsDistantIsland: false })
            level.StartRoutine(RespawnRoutine(Type, respawnTime, Transform.Position, Transform.Rotation));
        GameSaveData.Current.AddPlayerXP(GameSettings.Instance.EnemyKillXP, Transform.Position);
    }

    /// <summary>Switches everything that acts in an enemy on or off. A fallen enemy whose body stays in the world must do nothing.</summary>
    private void SetWorking(bool value)
    {
        _isFallen = !value;
        _superAttackBehavior?.Enabled = value;
        _attack.Enabled = value;
        Health?.Enabled = value;
        GetComponent<Collider>()?.Enabled = value;
        _warningTrigger.SceneObject.SetActive(value);
        _attackTrigger.SceneObject.SetActive(value);
        _threatTrigger?.SceneObject.SetActive(value);
        Enabled = value;
    }
}
