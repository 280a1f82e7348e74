using System.Numerics;

namespace Tidemark.Game;

// The princess, for whom the hero fights.
public sealed partial class KrakenBoss
{
    private const float ReleasePace = 0.5f;                     // at 0.5 the release takes two seconds

    [Authored] private CameraTarget _capturedPrincess = null!;
    [Authored] private Transform _princessSpawnPoint = null!;
    [Authored] private Animator _tentacleWithPrincess = null!;
    [Authored] private Transform _tentacleWithPrincessReleasePoint = null!;

    private IEnumerator<Wait> FreePrincess()
    {
        _tentacleWithPrincess.SetTrigger(PrincessRelease);
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime * ReleasePace;
            var arm = _tentacleWithPrincess.Transform;
            arm.Position = Vector3.Lerp(arm.Position, _tentacleWithPrincessReleasePoint.Position, Math.Clamp(t, 0, 1));
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(WavePause);
        var hero = Location.Instance?.PlayerCharacter;
        yield return Wait.For(LookAt(hero));
        _capturedPrincess.SceneObject.SetActive(false);
        var princess = AINPC.Create(AINPCType.Princess, _princessSpawnPoint.Position);
        // Keeps the princess from strolling: she might walk into the hero, and then stand inside him while the two talk.
        princess.StopBehaviourRoutine();
        if (hero is not null)
            princess.LookAt(hero);
        _obstacle.Enabled = false;
        // Saved at once: a player who leaves in the middle of her thanks has won all the same.
        var save = GameSaveData.Current;
        (save.PrincessWasEscaped, save.KrackenWasDefeated) = (true, true);
        GameSaveData.SaveSafely();
        yield return Wait.Seconds(LookTime);
        StartReverieScreen.Show(new StartReverieScreen.Parameters(
        [
            StartReverieScreen.Princess("kraken_boss_story_1_key"), StartReverieScreen.Hero("kraken_boss_story_2_key"), StartReverieScreen.Princess("kraken_boss_story_3_key"),
            StartReverieScreen.Hero("kraken_boss_story_4_key"), StartReverieScreen.Princess("kraken_boss_story_5_key"),
        ]), _ => GoHome());
    }

    private static void GoHome()
    {
        var game = GameManager.Instance!;
        game.CurrentLevelName = GameSaveData.LevelName;
        ShowHud(true);
        game.RestartLevel(showTransition: true);
    }
}
