namespace Tidemark.Game;

/// <summary>The fight on the deck: a wave of foes, a tentacle through the hatch, a second wave, and a great tentacle that nobody can defeat.</summary>
public sealed partial class IntroScript : Component
{
    private const float ViewTime = 1;                       // seconds
    private const float LastPause = 2;                      // seconds
    private const float EndTime = 3;                        // seconds

    [Authored] private Transform _tentacleSpawnPoint = null!;
    [Authored] private Transform _tentacleCrushPoint = null!;
    [Authored] private IntroCorpsesPoint _corpsesPoint = null!;
    [Authored] private SceneObject _deckHatch = null!;
    [Authored] private SceneObject _deckHatchBroken = null!;
    [Authored] private List<AIEnemyType> _firstWave = [];
    [Authored] private List<AIEnemyType> _secondWave = [];
    [Authored] private IntroTentacle _bigTentacle = null!;
    [Authored] private IntroCameraTarget _lastView = null!;         // the whole deck
    [Authored] private float _seaRollenAmplitide = 0.5f;

    private bool _isTentacleAlive;

    protected override void OnStarted() => StartRoutine(Direct());

    private IEnumerator<Wait> Direct()
    {
        var camera = GameplayCamera.Instance!;
        camera.StartSeaRollen(_seaRollenAmplitide);
        _deckHatch.SetActive(true);
        _deckHatchBroken.SetActive(false);
        yield return Wait.Until(static () => GameSession.Instance is { IsRunning: true });
        yield return Wait.For(SpawnWave(_firstWave));
        _isTentacleAlive = true;
        yield return Wait.For(camera.FocusTargetCoroutine(_tentacleSpawnPoint, 0, ViewTime, BreakHatch));
        yield return Wait.Until(() => !_isTentacleAlive);
        yield return Wait.For(SpawnWave(_secondWave));
        yield return Wait.Seconds(LastPause);
        yield return Wait.For(camera.FocusTargetCoroutine(_tentacleCrushPoint, 0, ViewTime, _bigTentacle.RiseUp));
        yield return Wait.Seconds(ViewTime);
        _bigTentacle.Ready(End);
    }

    private void BreakHatch()
    {
        _deckHatch.SetActive(false);
        _deckHatchBroken.SetActive(true);
        CustomVfx.Create(CustomVfxType.FxFirePoof, _deckHatch.Transform.Position);
        CreateEnemy(AIEnemyType.Tentacle, _tentacleSpawnPoint).Killed += OnTentacleKilled;
    }

    private void OnTentacleKilled(AIEnemy tentacle)
    {
        tentacle.Killed -= OnTentacleKilled;
        _isTentacleAlive = false;
    }

    /// <summary>The hero falls and floats on the water with the fallen foes. Then the next scene of the prologue is loaded.</summary>
    private void End()
    {
        if (Location.Instance?.PlayerCharacter is { } hero)
        {
            hero.FakeDeath(holdHealth: false, feedbackLoop: false);
            hero.Transform.SetParent(_corpsesPoint.Transform);
        }
        foreach (var body in World.FindAll<AIEnemyDeath>())
            body.Transform.SetParent(_corpsesPoint.Transform);
        _corpsesPoint.MoveCorpses();
        StartRoutine(GameplayCamera.Instance!.ChangeTargetCoroutine(_lastView));
        this.Delayed(() =>
        {
            GameManager.Instance!.CurrentLevelName = "Intro_1_IslandCaveEntering";
            GameManager.Instance.RestartLevel(showTransition: true);
        }, EndTime);
    }
}
