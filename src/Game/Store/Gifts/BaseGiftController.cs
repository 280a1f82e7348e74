using System.Globalization;

namespace Tidemark.Game;

/// <summary>A gift that fills up over several levels.</summary>
public abstract class BaseGiftController : Component
{
    private const float LookTime = 0.3f;                // seconds that the new progress is seen

    [Authored] private Text? _progressView;

    /// <summary>From 0 to 1.</summary>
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

    /// <summary>Whether it writes its progress itself.</summary>
    public abstract bool IsProgressViewEmbedded { get; }

    public abstract void SetGift(GiftType type);

    /// <param name="callback">Called when the player sees what was in it.</param>
    public abstract void OpenGiftBoxWithAnimation(Action callback);

    public void SetProgressWithAnimation(float progress, float delay, float duration, Action? callback = null)
    {
        progress = Math.Clamp(progress, 0, 1);
        var sequence = World.Tweens.Sequence().AppendInterval(delay).Append(World.Tweens.To(() => Progress, value => Progress = value, progress, duration));
        if (progress >= 1)
            sequence.AppendCallback(ShowCompleteFx);
        sequence.AppendInterval(LookTime).AppendCallback(callback ?? (() => { })).SetTarget(this).SetEase(Ease.OutQuad).SetUnscaled();
    }

    protected abstract void OnProgressChanged(float progress);
    protected abstract void ShowCompleteFx();
    protected override void OnDestroyed() => World.Tweens.Kill(this);
}
