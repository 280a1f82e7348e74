using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the plate of a button sink under the finger, with everything that stands on it.</summary>
public sealed class SinkingPlate : LoomButtonModule
{
    private const float Share = 0.75f;                  // of the edge that is seen below the face

    private readonly List<(Transform Item, Vector3 From, Vector3 To)> _moved = [];
    private Plate? _plate;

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
            // What a layout has placed anew meanwhile stays there.
            if (item.IsAlive() && item.LocalPosition == to)
                item.LocalPosition = from;
        }
        _moved.Clear();
    }
}
