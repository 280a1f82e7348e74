using System.Numerics;

namespace Tidemark.Game;

/// <summary>A shadow that closes over the whole screen and opens again, also while the game is paused.</summary>
public class UIShadow : Component, IPointerFilter
{
    private const float HideTime = 0.55f;
    private const float HalfOpen = 0.5f;                    // clicks go through an opening shadow once it is half open

    private static readonly PropertyId Closed = "_Fade";

    [Authored] private float _fadeDuration = 0.5f;
    [Authored] private Graphic _shadow = null!;
    [Authored] private Group? _canvasGroup;

    private Material _material = null!;
    private Sequence? _hiding;

    public void Show(Action? callback = null, float preDelay = 0, float postDelay = 0)
    {
        // An opening that still runs would uncover the game again at its end.
        _hiding?.Kill(complete: true);
        Begin(preDelay)
            .AppendCallback(() => Cover(0))
            .Append(Fade(1, _fadeDuration).SetEase(Ease.OutSine))
            .AppendInterval(postDelay)
            .AppendCallback(callback ?? (() => { }));
    }

    public void Hide(Action? callback = null, float preDelay = 0, float postDelay = 0)
    {
        Cover(1);
        _hiding = Begin(preDelay)
            .Append(Fade(0, HideTime).SetEase(Ease.InSine))
            .AppendInterval(postDelay)
            .AppendCallback(() => _shadow.Enabled = false)
            .AppendCallback(callback ?? (() => { }));
    }

    /// <summary>Shows or hides the shadow, however far it has closed.</summary>
    public void Enable(bool enable) => _canvasGroup?.Alpha = enable ? 1 : 0;

    public bool Accepts(Vector2 screen, Camera? camera) => _hiding is not { IsRunning: true } || _material.Get(Closed).X > HalfOpen;

    // A material of its own, so that no other shadow closes with this one.
    protected override void OnCreated() => _shadow.Material = _material = _shadow.Material?.Copy() ?? new Material { Name = "Shadow", Paint = Paint.Closing };

    private Sequence Begin(float delay)
    {
        var sequence = World.Tweens.Sequence();
        sequence.SetTarget(this).SetUnscaled();
        return sequence.AppendInterval(delay);
    }

    private void Cover(float closed)
    {
        _material.Set(Closed, closed);
        _shadow.Enabled = true;
    }

    private Tween Fade(float closed, float seconds) => World.Tweens.To(() => _material.Get(Closed).X, value => _material.Set(Closed, value), closed, seconds);
}
