namespace Tidemark.Game;

/// <summary>Offers the sign-in for cloud saves. The screen closes after the first attempt, even if that has failed; only after an unknown id it stays open.</summary>
public sealed class SocialLoginScreen : PopupScreen<SocialLoginScreen, object?, object>
{
    [Authored] private CloudSavesSocialButtonController _socialButton = null!;

    protected override void OnLoaded(object? parameters)
    {
        _socialButton.Init();
        _socialButton.OverlayClosed += () => Close(null);
        base.OnLoaded(parameters);
    }
}
