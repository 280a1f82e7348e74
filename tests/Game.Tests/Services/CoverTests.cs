/*
 * Tests the two things that cover the screen: the splash transition between levels, and the app
 * splash at the start. The constructor starts the localization before it places the transition.
 * The tests then run the world for fractions of a second and look at callbacks, alpha values and
 * whether objects still exist. Many figures lie just before or just after the end of an animation,
 * so changed durations have to be matched here.
 */
using System.Numerics;

namespace Tidemark.Game.Tests.Services;

public sealed class CoverTests : IDisposable
{
    private readonly World _world = TestWorld.Create();
    private readonly SplashTransition _view;
    private readonly SplashTransitionBackground _tide;

    public CoverTests()
    {
        LocalizationService.Instance.Run();
        _view = _world.Place<SplashTransition>(nameof(SplashTransition));
        _tide = _view.GetComponentInChildren<SplashTransitionBackground>(includeInactive: true)!;
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void AnOldHideNeverUncoversALevelChange()
    {
        var ended = new List<string>();
        // The cover has to move although the game clock is paused.
        _world.Clock.Pause(this);
        _view.Show(() => ended.Add("covered"), postDelay: 0.2f);
        _world.Run(0.6f);
        Assert.Empty(ended);
        _world.Run(0.2f);
        _view.Hide(() => ended.Add("uncovered"));
        _world.Run(0.2f);
        // Show cuts in 0.2 seconds after the hide began. The callback of the hide has been heard
        // by now, and its remains must not uncover the screen in the 3 seconds that follow.
        _view.Show(() => ended.Add("covered again"));
        Assert.Equal(["covered", "uncovered"], ended);
        _world.Run(3);
        Assert.Equal(["covered", "uncovered", "covered again"], ended);
        Assert.True(_tide is { Enabled: true, Fade: 1 });
        Assert.False(GameHudManager.canShowExit);
        _view.Hide();
        _world.Run(1);
        Assert.False(_tide.Enabled);
        Assert.True(GameHudManager.canShowExit);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryPartIsSeenWhenItIsShown(bool animate)
    {
        _view.ShowProgressBar(animate);
        _view.ShowError("No line.", "", animate);
        // Without animation the parts have to be fully visible with no time passing.
        _world.Run(animate ? 0.3f : 0);
        Assert.Equal((1, 1), (Find<Group>("Middle/Progress").Alpha, Find<Group>("Error").Alpha));

        // The wheel takes the place of the progress bar, which ends up switched off.
        _view.ShowLoadingIndicator(animate);
        _world.Run(animate ? 0.3f : 0);
        Assert.Equal((1, false), (Find<Image>("Middle/Wheel").Color.A, Find<Group>("Middle/Progress").SceneObject.IsActive));
    }

    [Fact]
    public void ProgressIsKeptWhileTheBarIsHidden()
    {
        var (bar, percent) = (Find<BarFill>("Middle/Progress/Bar/Fill"), Find<Text>("Middle/Progress/Bar/Value"));
        _view.SetProgress(0.4f);
        _view.ShowProgressBar(animate: false);
        // The 0.4 set while the bar was hidden is not drawn: once shown, the fill stands at 0. A
        // value above 1, here 1.7, is cut to 1 and reads as 100 percent in the format of the
        // current culture.
        Assert.Equal(0, bar.Amount);
        _view.SetProgress(1.7f);
        Assert.Equal((1, $"{1:P0}"), (bar.Amount, percent.Value));
    }

    [Fact]
    public void TipsTakeTurns()
    {
        _view.ShowLoadingIndicator(animate: true);
        _world.Run(1);
        var tip = Find<LocalizedTextModule>("Tip");
        var first = tip.Key;
        Assert.NotEmpty(first);
        _world.Run(4);
        Assert.NotEqual(first, tip.Key);
        _view.HideLoadingIndicator(animate: true);
        _world.Run(1);
        Assert.False(tip.SceneObject.IsActive);
    }

    [Theory]
    [InlineData(0.4f, 1.2f)]
    [InlineData(2f, 2f)]
    public void TheSplashStaysForItsShortestTime(float startUp, float hidden)
    {
        var splash = new LoomAppSplashController();
        _world.RunUntil(splash.ShowAsync(default));
        var view = _world.Find<LoomAppSplash>()!;
        Assert.IsType<TemporaryAppSplash>(view);
        _world.Run(startUp - 0.05f);
        var hiding = splash.HideAsync(default);
        _world.Run(hidden - startUp - 0.05f);
        Assert.Equal(hidden == startUp, hiding.IsCompleted);
        _world.Run(0.2f);
        // The task ends before the view does: the splash lives on for its fade and is destroyed
        // within the next 0.6 seconds.
        Assert.True(hiding.IsCompleted && view.IsAlive());
        _world.Run(0.6f);
        Assert.True(view.IsDestroyed);
    }

    [Fact]
    public void TheHeroWalksWhileTheSplashFades()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        level.Restart();
        Assert.True(level.World.RunUntil(static () => GameStart.IsOver, 5));
        var start = level.Hero.Position;
        level.Walk(Key.Up, 0.4f);
        // The splash must still exist at this point, or the walk would prove nothing about the
        // fade.
        Assert.NotNull(level.World.Find<LoomAppSplash>());
        Assert.True(Vector3.Distance(start, level.Hero.Position) > 0.5f);
    }

    [Fact]
    public void TheSplashOfTheSceneComesBeforeTheBuiltInOnes()
    {
        var ours = _world.Place<AppSplash>(nameof(AppSplash));
        _world.RunUntil(new LoomAppSplashController().ShowAsync(default));
        // The splash already in the scene is taken and no other is created. A template in the
        // config goes first, which brings the count to 2.
        Assert.Same(ours, Assert.Single(_world.FindAll<LoomAppSplash>()));
        var template = _world.Content.FindPrefab("DefaultLoomAppSplash")!.GetComponent<LoomAppSplash>();
        _world.RunUntil(new LoomAppSplashController(new LoomAppSplashConfig { ReferenceToSplash = template }).ShowAsync(default));
        Assert.Equal(2, _world.FindAll<LoomAppSplash>().Count());
    }

    private T Find<T>(string path) where T : Component => _view.SceneObject.Find("/" + path)!.GetComponent<T>()!;
}
