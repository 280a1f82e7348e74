namespace Tidemark.Game;

/// <summary>Shows a number with a fraction and can count to the next one.</summary>
public sealed class UIFloatTextValue : UINumberValue<float>
{
    private Tween? _tween;

    /// <summary>Counts from the shown number to the new one.</summary>
    public void AnimateTo(float value, float duration)
    {
        _tween?.Kill();
        _tween = World.Tweens.To(() => Value, next => Value = next, value, duration).SetTarget(this).SetEase(Ease.OutQuint).SetUnscaled();
    }

    public void Show(float value)
    {
        _tween?.Kill();
        Value = value;
    }

    public override string FormatValue(float value) => GetFormatter()?.FormatNumber(value, FractionalDigits) ?? base.FormatValue(value);

    protected override void OnDestroyed() => _tween?.Kill();
}
