using System.Numerics;

namespace Tidemark.Game;

/// <summary>The sign of something that runs for a while, such as a boost. It goes when the time is up.</summary>
public class TimerIcon : TypedFactoryProduct<TimerIconType>
{
    private const float PopTime = 0.2f;
    private const float ReturnTime = 0.5f;

    [Authored] private Group _canvas = null!;
    [Authored] private Image _icon = null!;
    [Authored] private BaseIconTimer _timerRing = null!;

    /// <summary>Whether the time stands still.</summary>
    public bool IsHeld { set => _timerRing.IsHeld = value; }

    /// <param name="iconSprite">The picture; null for the template's own one.</param>
    /// <param name="time">Seconds from full to empty.</param>
    /// <param name="currentTime">Seconds that are left.</param>
    public static TimerIcon Create(TimerIconType type, Sprite? iconSprite, float time, float currentTime)
    {
        var icon = TimerIconFactory.Instance.Create(type);
        icon.Initialize(iconSprite, time, currentTime);
        icon.Transform.SiblingIndex = icon.Transform.Parent!.ChildCount - 1;
        return icon;
    }

    public void Initialize(Sprite? icon, float time, float currentTime)
    {
        Transform.SiblingIndex = 0;
        if (icon is not null)
            _icon.Sprite = icon;
        _timerRing.StartTimer(Hide, time, currentTime);
        Show();
    }

    public void Show() => _canvas.ShowCanvasGroup(0, PopTime);

    public void Hide()
    {
        _timerRing.StopTimer();
        _canvas.HideCanvasGroup(0, PopTime);
        DestroyWithDelay(ReturnTime);
    }

    protected override void OnCreated()
    {
        _canvas.Alpha = 0;
        _canvas.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(_canvas);
}
