namespace Tidemark.Game;

/// <summary>Shows a whole number, and can count up or down to another one.</summary>
public class UIIntTextValue : UINumberValue<int>
{
    [Authored] private int _shortFrom;                      // smaller numbers are written whole

    private Tween? _tween;

    /// <summary>Counts from the number that is shown, also while the game is paused.</summary>
    public void AnimateTo(int value, float duration)
    {
        _tween?.Kill();
        _tween = World.Tweens.To(() => Value, next => Value = next, value, duration).SetTarget(this).SetEase(Ease.OutQuint).SetUnscaled();
    }

    /// <summary>Shows the value at once and ends any counting.</summary>
    public void Show(int value)
    {
        _tween?.Kill();
        Value = value;
    }

    public override string FormatValue(int value) => (Math.Abs(value) < _shortFrom ? null : GetFormatter())?.FormatNumber(value, FractionalDigits) ?? base.FormatValue(value);

    protected override void OnDestroyed() => _tween?.Kill();
}
