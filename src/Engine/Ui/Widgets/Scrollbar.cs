namespace Tidemark.Engine;

/// <summary>Shows how far a view is scrolled, and lets the player scroll it.</summary>
public sealed class Scrollbar : Component, INeedsBox, IPointerDown, IDrag
{
    [Authored(IsMain = true)] private ScrollView _view = null!;
    [Authored] private Box _handle = null!;
    [Authored] private bool _isHorizontal;

    private const float ShortestHandle = 60;

    private int Axis => _isHorizontal ? 0 : 1;
    private Box Box => field ??= Box.Of(SceneObject);

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);
    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected internal override void OnLateUpdate()
    {
        var (shown, whole) = (_view.Viewport.Rect.Size[Axis], _view.Content.Rect.Size[Axis]);
        _handle.SceneObject.SetActive(whole > shown + 1);
        if (whole <= shown + 1)
            return;
        var room = Box.Rect.Size[Axis];
        var length = MathF.Min(room, MathF.Max(ShortestHandle, room * shown / whole));
        var size = _handle.Size;
        if (MathF.Abs(size[Axis] - length) > 0.5f)
        {
            size[Axis] = length;
            _handle.Size = size;
        }
        var place = _handle.Transform.LocalPosition;
        var start = Box.Rect.Min[Axis] + (room - length) * Math.Clamp(_view.NormalizedPosition[Axis], 0, 1);
        place[Axis] = start - _handle.Rect.Min[Axis];
        _handle.Transform.LocalPosition = place;
    }

    private void Follow(PointerEvent pointer)
    {
        if (!Box.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            return;
        var half = _handle.Rect.Size[Axis] / 2;
        var position = _view.NormalizedPosition;
        position[Axis] = Numbers.Share(Box.Rect.Min[Axis] + half, Box.Rect.Max[Axis] - half, point[Axis]);
        _view.NormalizedPosition = position;
    }
}
