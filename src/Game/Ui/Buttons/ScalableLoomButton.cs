using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shrinks under the finger. While it may not be used it does not react at all.</summary>
public sealed class ScalableLoomButton : LoomButton
{
    [Authored] private Vector2 _pressScale = new(0.9f);
    [Authored] private float _pressDuration = 0.1f;
    [Authored] private Transform? _contentTransform;

    private Tween? _tween;

    /// <summary>What shrinks; the whole button unless content names a part.</summary>
    public Transform ContentTransform => _contentTransform ??= Transform;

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
        ScaleTo(Vector2.One);
        base.OnPointerUp(pointer);
    }

    protected override void OnDestroyed() => _tween?.Kill();

    private void ScaleTo(Vector2 scale)
    {
        _tween?.Kill();
        _tween = ContentTransform.ScaleTo(new Vector3(scale, 1), _pressDuration).SetUnscaled();
    }
}
