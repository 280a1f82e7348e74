using System.Numerics;

namespace Tidemark.Game;

/// <summary>A stick that appears where the finger goes down and tells which way it is pulled.</summary>
public sealed class TestStick : Component, IPointerDown, IPointerUp, IDrag
{
    [Authored] private Box _ring = null!;
    [Authored] private Box _knob = null!;

    /// <summary>At most of length 1; zero while nobody holds it.</summary>
    public Vector2 Direction { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!GetComponent<Box>()!.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            return;
        _ring.Position = point;
        _ring.SceneObject.SetActive(true);
        Pull(Vector2.Zero);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_ring.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            Pull(point);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        Pull(Vector2.Zero);
        _ring.SceneObject.SetActive(false);
    }

    private void Pull(Vector2 point)
    {
        var reach = (_ring.Size.X - _knob.Size.X) / 2;
        var length = point.Length();
        _knob.Position = length > reach ? point * (reach / length) : point;
        Direction = _knob.Position / reach;
    }
}
