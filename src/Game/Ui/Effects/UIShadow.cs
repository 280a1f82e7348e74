namespace Tidemark.Game;

/// <summary>Covers the whole screen, also while the game is paused.</summary>
public sealed class UIShadow : Component
{
    private const float HideTime = 0.55f;

    [Authored] private float _fadeDuration = 0.5f;
    [Authored] private Graphic _shadow = null!;
    [Authored] private Group? _canvasGroup;

    private Sequence? _hiding;

    public void Show(Action? callback = null, float preDelay = 0, float postDelay = 0)
    {
        // Else its end would uncover the game again.
        _hiding?.Kill(complete: true);
        World.Tweens.Sequence().AppendInterval(preDelay)
            .AppendCallback(() => Cover(0))
            .Append(Fade(1, _fadeDuration).SetEase(Ease.OutSine))
            .AppendInterval(postDelay)
            .AppendCallback(callback ?? (() => { }))
            .SetTarget(this).SetUnscaled();
    }

    public void Hide(Action? callback = null, float preDelay = 0, float postDelay = 0)
    {
        Cover(1);
        _hiding = World.Tweens.Sequence().AppendInterval(preDelay)
            .Append(Fade(0, HideTime).SetEase(Ease.InSine))
            .AppendInterval(postDelay)
            .AppendCallback(() => _shadow.Enabled = false)
            .AppendCallback(callback ?? (() => { }));
        _hiding.SetTarget(this).SetUnscaled();
    }

    /// <summary>Lets it be seen at all.</summary>
    public void Enable(bool enable) => _canvasGroup?.Alpha = enable ? 1 : 0;

    private void Cover(float alpha)
    {
        _shadow.Color = _shadow.Color.WithAlpha(alpha);
        _shadow.Enabled = true;
    }

    private Tween Fade(float alpha, float seconds) => World.Tweens.To(() => _shadow.Color.A, value => _shadow.Color = _shadow.Color.WithAlpha(value), alpha, seconds);
}
