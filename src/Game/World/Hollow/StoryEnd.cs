namespace Tidemark.Game;

/// <summary>The end of the story: when the golem has fallen, the people of the story gather at the throne, and the king speaks.</summary>
public sealed class StoryEnd : Component
{
    private const float FirstLook = 0.5f;           // seconds until the first check whether the celebration of the victory is over
    private const float LookTime = 1.8f;            // seconds for which the camera shows the people who have come

    [Authored] private SceneObject _people = null!;
    [Authored] private Sprite _kingIcon = null!;
    [Authored] private Vfx? _arrival;

    protected override void OnEnabled()
    {
        var isOver = GameSaveData.Current.HollowStoryWasShown;
        _people.SetActive(isOver);
        if (isOver)
            return;
        StartRoutine(HoldReward());
        Eye.WhenFree(this, MomentRank.Built, Attention.Elsewhere | Attention.Talk, Gather, FirstLook);
    }

    protected override void OnDisabled() => World.Tweens.Kill(this);

    /// <summary>Holds back the reward for the golem until the king has spoken. The mission that comes with the reward already mentions him.</summary>
    private static IEnumerator<Wait> HoldReward()
    {
        while (!GameSaveData.Current.HollowStoryWasShown || Eye.IsOn(Attention.Screen))
        {
            Moments.Current.Begin(MomentRank.Claim, FirstLook);
            yield return Wait.Frame;
        }
    }

    private void Gather()
    {
        _people.SetActive(true);
        _arrival?.Play();
        Moments.Current.Begin(MomentRank.Triumph, LookTime);
        GameplayCamera.Instance?.Lean(Transform.Position, share: 0.6f, 0, inTime: 0.6f, stayTime: LookTime, outTime: 0.8f);
        StartRoutine(Tell());
    }

    private IEnumerator<Wait> Tell()
    {
        yield return Wait.Frame;
        // The king may have appeared right where the hero stands. This moves the hero to the nearest free place.
        if (Location.Instance?.PlayerCharacter is { } hero)
            hero.Agent.Warp(hero.Transform.Position);
        yield return Wait.Seconds(LookTime);
        StartReverieScreen.Show(new StartReverieScreen.Parameters(
        [
            King("hollow_story_1_key"), StartReverieScreen.Hero("hollow_story_2_key"), King("hollow_story_3_key"),
            StartReverieScreen.Hero("hollow_story_4_key"), King("hollow_story_5_key"), StartReverieScreen.Princess("hollow_story_6_key"),
        ]), transitCallback: () => GameSaveData.Current.HollowStoryWasShown = true);
    }

    private StartReverieScreen.Message King(string key) => new(key, _kingIcon, ChatMessage.Orientation.Right) { IsKings = true };
}
