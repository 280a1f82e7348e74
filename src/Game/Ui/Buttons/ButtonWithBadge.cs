using System.Numerics;

namespace Tidemark.Game;

/// <summary>A button of the HUD with a badge that shows when there is news behind it.</summary>
public abstract class ButtonWithBadge : Component, IFocusHint
{
    private const float PopTime = 0.2f;

    [Authored] private Group _canvasBadge = null!;

    private bool _showBadge;

    public virtual bool ShowBadge
    {
        get => _showBadge;
        set
        {
            if (_showBadge == value)
                return;
            _showBadge = value;
            if (value)
                _canvasBadge.ShowCanvasGroup(PopTime, PopTime);
            else
                _canvasBadge.HideCanvasGroup(0, PopTime);
        }
    }

    public FocusRole Role => ShowBadge ? FocusRole.News : FocusRole.None;

    protected override void OnCreated()
    {
        _canvasBadge.Alpha = 0;
        _canvasBadge.Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(_canvasBadge);
}
