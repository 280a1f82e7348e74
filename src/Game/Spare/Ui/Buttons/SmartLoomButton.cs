using System.Numerics;

namespace Tidemark.Game;

/// <summary>A button whose top sinks into its side while it is pressed.</summary>
public sealed class SmartLoomButton : LoomButton
{
    [Authored] private Box _background = null!;
    [Authored] private Box _side = null!;
    [Authored] private Box _top = null!;
    [Authored] private Box? _overlay;

    private float _delta;               // how far the top stands above the side
    private Vector2 _offsetMin;
    private Vector2 _offsetMax;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        Sink(_delta);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        Sink(0);
        base.OnPointerUp(pointer);
    }

    protected override void OnStarted()
    {
        (_offsetMin, _offsetMax) = (_side.OffsetMin, _side.OffsetMax);
        _delta = _top.OffsetMin.Y - _offsetMin.Y;
    }

    private void Sink(float depth)
    {
        var down = new Vector2(0, -depth);
        _background.OffsetMax = down;
        if (_overlay is not null)
            _overlay.OffsetMax = down;
        _side.OffsetMax = _offsetMax + down;
        _top.OffsetMin = _offsetMin + new Vector2(0, _delta - depth);
        _top.OffsetMax = _side.OffsetMax;
    }
}
