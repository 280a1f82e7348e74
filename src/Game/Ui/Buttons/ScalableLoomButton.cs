using System.Numerics;

namespace Tidemark.Game;

/// <summary>A button that grows a little under the mouse and shrinks under the finger.</summary>
public sealed class ScalableLoomButton : LoomButton, IPointerEnter, IPointerLeave
{
    private const float HoverScale = 1.05f;

    [Authored] private Vector2 _pressScale = new(0.9f);
    [Authored] private float _pressDuration = 0.1f;
    [Authored] private Transform? _contentTransform;

    private Tween? _tween;
    private bool _isHovered;

    /// <summary>The part that grows and shrinks; the whole button unless content names one.</summary>
    public Transform ContentTransform => _contentTransform ??= Transform;

    public void OnPointerEnter(PointerEvent pointer)
    {
        _isHovered = true;
        ScaleTo(new Vector2(HoverScale));
    }

    public void OnPointerLeave(PointerEvent pointer)
    {
        _isHovered = false;
        if (!IsPressed)
            ScaleTo(Vector2.One);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        ScaleTo(_pressScale);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        ScaleTo(_isHovered ? new Vector2(HoverScale) : Vector2.One);
        base.OnPointerUp(pointer);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!_isHovered)
            return;
        _isHovered = false;
        _tween?.Kill();
        ContentTransform.LocalScale = Vector3.One;
    }

    protected override void OnDestroyed() => _tween?.Kill();

    private void ScaleTo(Vector2 scale)
    {
        _tween?.Kill();
        _tween = ContentTransform.ScaleTo(new Vector3(scale, 1), _pressDuration).SetUnscaled();
    }
}
