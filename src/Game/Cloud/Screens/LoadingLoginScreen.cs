namespace Tidemark.Game;

/// <summary>Welcomes a new player: he can play at once, or sign in and go on with the island that he has elsewhere.</summary>
public sealed class LoadingLoginScreen : UIScreen<LoadingLoginScreen>
{
    private const float FadeTime = 0.3f;

    [Authored] private LoomButton _playButton = null!;
    [Authored] private CloudSavesSocialButtonController _loginButton = null!;

    protected override void OnLoaded(object? parameters)
    {
        World.Clock.Pause(this);
        _playButton.OnClick += () => Close(null);
        _loginButton.Init();
        _loginButton.OverlayClosed += () => Close(null);
        base.OnLoaded(parameters);
    }

    protected override void Close(object? result)
    {
        if (IsClosing)
            return;
        ClosingStarted();
        RootGroup!.FadeTo(0, FadeTime).SetTarget(this).SetUnscaled().OnCompleted(() =>
        {
            World.Clock.Resume(this);
            base.Close(result);
        });
    }
}
