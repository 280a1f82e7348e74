using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the plate of a button light up under the mouse and sink under the finger, with everything that stands on it.</summary>
public sealed class SinkingPlate : LoomButtonModule, IPointerEnter, IPointerLeave
{
    private const float Share = 0.75f;                  // a pressed plate sinks by this share of the edge below its face
    private const float Light = 0.22f;

    private readonly List<(Transform Item, Vector3 From, Vector3 To)> _moved = [];
    private Plate? _plate;

    public void OnPointerEnter(PointerEvent pointer) => _plate?.Light = Light;
    public void OnPointerLeave(PointerEvent pointer) => _plate?.Light = 0;

    protected override void OnEnabled()
    {
        _plate ??= GetComponent<Plate>();
        if (Button is not { } button)
            return;
        button.PressedDown += OnPressed;
        button.GoesUp += OnReleased;
    }

    protected override void OnDisabled()
    {
        Rise();
        _plate?.Light = 0;
        if (Button is not { } button)
            return;
        button.PressedDown -= OnPressed;
        button.GoesUp -= OnReleased;
    }

    private void OnPressed(PointerEvent pointer)
    {
        Rise();
        if (_plate is null || !Button!.CanBeUsed)
            return;
        _plate.Sunk = _plate.Depth * Share;
        foreach (var item in Transform.Children)
        {
            var place = item.LocalPosition;
            _moved.Add((item, place, place with { Y = place.Y - _plate.Sunk }));
            item.LocalPosition = _moved[^1].To;
        }
    }

    private void OnReleased(PointerEvent pointer) => Rise();

    private void Rise()
    {
        _plate?.Sunk = 0;
        foreach (var (item, from, to) in _moved)
        {
            // An item that a layout has moved meanwhile stays where it is.
            if (item.IsAlive() && item.LocalPosition == to)
                item.LocalPosition = from;
        }
        _moved.Clear();
    }
}
