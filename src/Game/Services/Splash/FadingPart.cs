namespace Tidemark.Game;

/// <summary>A part of a view that fades in and out, also while the game is paused.</summary>
internal sealed class FadingPart(SceneObject place, FadeTarget target)
{
    private const float Seconds = 0.2f;

    public bool IsVisible { get; private set; } = true;

    public void Show(bool animate)
    {
        IsVisible = true;
        Stop();
        place.SetActive(true);
        if (animate)
            Fade(1).SetEase(Ease.OutSine);
        else
            target.SetAlpha(1);
    }

    public void Hide(bool animate)
    {
        IsVisible = false;
        Stop();
        if (animate)
        {
            Fade(0).SetEase(Ease.InSine).OnCompleted(() => place.SetActive(false));
            return;
        }
        target.SetAlpha(0);
        place.SetActive(false);
    }

    public Tween Fade(float alpha) => place.World.Tweens.To(target.GetAlpha, target.SetAlpha, alpha, Seconds).SetId(this).SetUnscaled();

    public void Stop() => place.World.Tweens.Kill(this);
}
