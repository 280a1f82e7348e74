using System.Numerics;

namespace Tidemark.Game;

/// <summary>A button that gets lower while it is pressed.</summary>
public class ClickableLoomButton : LoomButton
{
    private const float UsualSink = 15;

    [Authored] private float? _pressedHeight;

    private Box _box = null!;
    private float _initHeight;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        SetHeight(_pressedHeight ?? _initHeight - UsualSink);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        SetHeight(_initHeight);
        base.OnPointerUp(pointer);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _box = GetComponent<Box>()!;
        _initHeight = _box.Size.Y;
    }

    private void SetHeight(float height) => _box.Size = new Vector2(_box.Size.X, height);
}
