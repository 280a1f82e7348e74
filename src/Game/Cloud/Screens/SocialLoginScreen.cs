namespace Tidemark.Game;

/// <summary>Offers the sign-in for cloud saves.</summary>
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
