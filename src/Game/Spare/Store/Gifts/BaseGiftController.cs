using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>A gift that fills up over several levels.</summary>
public abstract class BaseGiftController : Component
{
    protected const float BlinkTime = 0.3f;             // seconds, like all times here
    private const float LookTime = 0.3f;                // seconds in which the new progress is seen

    [Authored] private Text? _caption;                  // gets the gift's name once it is full
    [Authored] private Text? _progressView;
    [Authored] private Vector3 _rotationAxis = Vector3.UnitY;
    [Authored] private float _rotationAngularSpeed = 45;        // degrees a second

    /// <summary>How full the gift is, from 0 to 1.</summary>
    public float Progress
    {
        get;
        set
        {
            field = value;
            _progressView?.Value = string.Create(CultureInfo.InvariantCulture, $"{(int)(value * 100)}%");
            OnProgressChanged(value);
        }
    }

    /// <summary>Whether the label with the progress is a part of the gift.</summary>
    public abstract bool IsProgressViewEmbedded { get; }

    protected Text? ProgressView => _progressView;

    /// <summary>How white the gift shines, from 0 to 1.</summary>
    protected abstract float OverlayIntensity { get; set; }

    public abstract void SetGift(GiftType type);

    /// <param name="callback">Called when the player sees what was in the gift.</param>
    public abstract void OpenGiftBoxWithAnimation(Action callback);

    public void SetProgressWithAnimation(float progress, float delay, float duration, Action? callback = null)
    {
        progress = Math.Clamp(progress, 0, 1);
        var sequence = World.Tweens.Sequence().AppendInterval(MathF.Max(delay, 0)).Append(World.Tweens.To(() => Progress, value => Progress = value, progress, duration));
        if (progress >= 1)
            sequence.AppendCallback(ShowCompleteFx);
        sequence.AppendInterval(LookTime);
        if (callback is not null)
            sequence.AppendCallback(callback);
        // The easing also shortens the delay, as it applies to the whole sequence.
        sequence.SetTarget(this).SetEase(Ease.OutQuad).SetUnscaled();
    }

    protected abstract void OnProgressChanged(float progress);

    /// <summary>Celebrates that the gift is full.</summary>
    protected abstract void ShowCompleteFx();

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    protected void Turn(Transform model) => StartRoutine(Spin.Turn(model, _rotationAxis, _rotationAngularSpeed));

    protected void ShowGiftTitle(string title)
    {
        if (_caption is not { } caption)
            return;
        World.Tweens.Sequence()
            .Append(caption.FadeTo(0, 0.1f))
            .AppendCallback(() => caption.Value = title)
            .Append(caption.FadeTo(1, 0.3f))
            .SetTarget(this).SetUnscaled();
        World.Tweens.Sequence()
            .AppendInterval(0.1f)
            .AppendCallback(() => caption.Transform.LocalScale = new Vector3(0.8f))
            .Append(caption.Transform.ScaleTo(1, 0.4f).SetEase(Ease.OutBack))
            .SetTarget(this).SetUnscaled();
    }

    protected void ShowGiftBlinkFx(float duration, float delay = 0) => World.Tweens.Sequence()
        .AppendInterval(delay)
        .Append(World.Tweens.To(() => OverlayIntensity, value => OverlayIntensity = value, 1, duration / 2).SetEase(Ease.OutSine))
        .Append(World.Tweens.To(() => OverlayIntensity, value => OverlayIntensity = value, 0, duration / 2).SetEase(Ease.InSine))
        .SetTarget(this).SetUnscaled();

    protected void Bounce(Transform thing, float most, Action finished)
    {
        var size = thing.LocalScale;
        World.Tweens.Sequence()
            .Append(thing.ScaleTo(size * most, 0.15f).SetEase(Ease.OutExpo))
            .Append(thing.ScaleTo(size * 0.9f, 0.22f).SetEase(Ease.InOutQuad))
            .Append(thing.ScaleTo(size, 0.15f).SetEase(Ease.InOutQuad))
            .AppendCallback(finished)
            .SetTarget(this).SetUnscaled();
    }
}
