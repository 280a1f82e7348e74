using System.Numerics;

namespace Tidemark.Game;

/// <summary>Scales a widget to the width of another one.</summary>
public sealed class UIScaleFitter : Component, INeedsBox
{
    [Authored] private Box? _targetArea;

    private float _lastSelfWidth;
    private float _lastTargetWidth;

    public Box RectTransform => field ??= GetComponent<Box>()!;

    /// <summary>The parent, unless the content names another widget.</summary>
    public Box? TargetArea => _targetArea ??= Transform.Parent?.GetComponent<Box>();

    public void UpdateLayout()
    {
        if (TargetArea is not { } target)
            return;
        (_lastSelfWidth, _lastTargetWidth) = (RectTransform.Rect.Width, target.Rect.Width);
        Transform.LocalScale = new Vector3(_lastSelfWidth > 0 ? _lastTargetWidth / _lastSelfWidth : 1);
    }

    protected override void OnLateUpdate()
    {
        if (TargetArea is { } target && (target.Rect.Width != _lastTargetWidth || RectTransform.Rect.Width != _lastSelfWidth))
            UpdateLayout();
    }
}
