namespace Tidemark.Game;

/// <summary>The curtain between the prologue and the first island. It opens when the island is there.</summary>
public sealed class StartLogoScreen : UIScreen<StartLogoScreen>
{
    private const float FadeTime = 0.5f;
    private const float OpeningDelay = 0.3f;

    [Authored] private Group _background = null!;               // with the name of the game
    [Authored] private Graphic _logo = null!;                   // stays invisible, as the curtain shows the name already

    // Does not call the base: the curtain comes in silence and takes no input.
    protected override void OnLoaded(object? parameters)
    {
        HudManager.Instance.EnableTransitShadow(false);
        _background.Alpha = 0;
        _logo.Color = _logo.Color.WithAlpha(0);
        Fade(1);
        World.SceneLoaded += OnSceneLoaded;
    }

    protected override void Close(object? result)
    {
        World.SceneLoaded -= OnSceneLoaded;
        World.Tweens.Kill(this);
        World.Tweens.Sequence().AppendInterval(OpeningDelay).Append(Fade(0)).AppendCallback(() =>
        {
            HudManager.Instance.EnableTransitShadow(true);
            base.Close(result);
        }).SetTarget(this).SetUnscaled();
    }

    protected override void OnDestroyed()
    {
        World.SceneLoaded -= OnSceneLoaded;
        base.OnDestroyed();
    }

    private void OnSceneLoaded(Scene scene)
    {
        if (scene.Name == GameManager.Instance?.CurrentLevelName)
            Close(null);
    }

    private Tween Fade(float alpha) => _background.FadeTo(alpha, FadeTime).SetTarget(this).SetUnscaled();
}
