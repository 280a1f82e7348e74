using System.Numerics;

namespace Tidemark.Game;

/// <summary>The fight with the kraken. Enemies from the sea and an arm of the kraken attack by turns, until the hero has broken all its eyes.</summary>
public sealed partial class KrakenBoss : BehaviourTrigger<PlayerCharacter>
{
    private const int WaveSize = 3;
    private const float WavePause = 0.25f;                      // seconds, like all times here
    private const float LookTime = 1;
    private const float ArmDistance = 12;                       // metres from the hero within which the next arm should rise
    private const float CallPause = 2;                          // seconds between two calls to enemies who have not found the hero

    private static readonly int PrincessGrab = Animator.Id("PrincessGrab");
    private static readonly int PrincessRelease = Animator.Id("PrincessRelease");

    [Authored] private List<Transform> _tentacleSpawnPoints = [];
    [Authored] private CharacterHealth _health = null!;
    [Authored] private List<AIEnemyType> _enemyTypes = [];
    [Authored] private List<Transform> _spawnPoints = [];
    [Authored] private KrakenHead _krakenHead = null!;
    [Authored] private CameraTarget _cameraTarget = null!;
    [Authored] private NavObstacle _obstacle = null!;           // bars the way back during the fight
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _enemySpawnVfx = CustomVfxType.None;

    private readonly List<AIEnemy> _enemies = [];
    private bool _started;
    private Transform? _previousSpawnPoint;

    public bool Alive => _health.Value > 0;

    protected override void OnCreated()
    {
        _health.SetParameters(GameSettings.Instance.KrakenBossHealth, 0);
        _obstacle.Enabled = false;
    }

    protected override void OnStarted()
    {
        _tentacleWithPrincess.SetTrigger(PrincessGrab);
        ShowHud(false);
    }

    // Brings the HUD back however the hero leaves the arena, because the next level uses the same HUD.
    protected override void OnDestroyed() => EnemyBattleTrigger.MakeRoom(false);

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (_started)
            return;
        _started = true;
        StartRoutine(Fight());
    }

    private static void ShowHud(bool value)
    {
        if (HudManager.HasInstance)
            GameHudManager.Instance?.ShowGameGroup(value);
    }

    private static IEnumerator<Wait> LookAt(ICameraTarget? target)
    {
        if (GameplayCamera.Instance is { } camera)
            yield return Wait.For(camera.ChangeTargetCoroutine(target));
    }

    private IEnumerator<Wait> Fight()
    {
        yield return Wait.Frame;
        EnemyBattleTrigger.MakeRoom(true);
        _health.ShowHealthBar();
        _obstacle.Enabled = true;
        yield return Wait.For(LookAt(_capturedPrincess));
        yield return Wait.Seconds(LookTime);
        yield return Wait.For(LookAt(_cameraTarget));
        while (Alive)
        {
            yield return Wait.For(SendWave());
            var tentacle = KrakenTentacle.Create(ChooseSpawnPoint());
            yield return Wait.For(tentacle.Attack(_krakenHead));
            if (tentacle.WasKilled)
                yield return Wait.For(_krakenHead.ShowHead(Alive));
            yield return Wait.Frame;
        }
        yield return Wait.For(_krakenHead.Die());
        yield return Wait.For(FreePrincess());
    }

    private IEnumerator<Wait> SendWave()
    {
        for (var i = 0; i < WaveSize; i++)
        {
            var place = _spawnPoints.GetRandom().Position;
            var enemy = AIEnemy.Create(_enemyTypes.GetRandom(), place, Quaternion.Identity, disableDrop: true);
            _enemies.Add(enemy);
            enemy.Killed += OnEnemyKilled;
            CustomVfx.Create(_enemySpawnVfx, place);
            yield return Wait.Seconds(WavePause);
        }
        while (_enemies.Count > 0)
        {
            CallToHero();
            for (var time = 0f; time < CallPause && _enemies.Count > 0; time += World.Clock.DeltaTime)
                yield return Wait.Frame;
        }
    }

    /// <summary>Calls the enemies to the hero. They may come ashore far from him, and would wait there for ever.</summary>
    private void CallToHero()
    {
        if (Location.Instance?.PlayerCharacter is not { Health.Alive: true } hero)
            return;
        foreach (var enemy in _enemies)
        {
            if (enemy.VisibleEnemyTriggerTarget.Targets.Count == 0)
                enemy.AddThreatPoint(hero.Transform.Position);
        }
    }

    private void OnEnemyKilled(AIEnemy enemy)
    {
        enemy.Killed -= OnEnemyKilled;
        _enemies.Remove(enemy);
    }

    /// <summary>Chooses where the next arm rises. It should be near the hero, who has only a few seconds to strike an arm that has missed him.</summary>
    private Transform ChooseSpawnPoint()
    {
        var hero = Location.Instance?.PlayerCharacter?.Transform.Position ?? Transform.Position;
        var others = _tentacleSpawnPoints.FindAll(point => point != _previousSpawnPoint || _tentacleSpawnPoints.Count == 1);
        var near = others.FindAll(point => Vector3.Distance(point.Position, hero) < ArmDistance);
        return _previousSpawnPoint = (near.Count > 0 ? near : others).GetRandom();
    }
}
