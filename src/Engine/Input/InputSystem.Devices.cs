using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class InputSystem
{
    private readonly List<InputChange> _waiting = [];

    /// <summary>Presses a key and keeps it down. Like all input, it counts from the next tick on.</summary>
    public void Hold(Key key) => _waiting.Add(new InputChange(InputChangeKind.KeyDown, key));

    public void Release(Key key) => _waiting.Add(new InputChange(InputChangeKind.KeyUp, key));

    /// <summary>Repeats a held key, as a keyboard does while the player types.</summary>
    public void Repeat(Key key) => _waiting.Add(new InputChange(InputChangeKind.KeyRepeat, key));

    public void Type(string text) => _waiting.Add(new InputChange(InputChangeKind.Text, Text: text));

    public void PressPointer(int pointer, Vector2 at) => Point(new PointerChange(pointer, PointerPhase.Pressed, at));

    public void ReleasePointer(int pointer, Vector2 at) => Point(new PointerChange(pointer, PointerPhase.Released, at));

    public void CancelPointer(int pointer) => Point(new PointerChange(pointer, PointerPhase.Canceled, Touches[pointer].Position));

    public void Scroll(Vector2 notches, Vector2 at) => Point(new PointerChange(PointerChange.Mouse, PointerPhase.Scrolled, at, notches));

    public void MovePointer(int pointer, Vector2 at)
    {
        // A quick mouse reports many places between two ticks; only the last one counts.
        if (_waiting.Count > 0 && _waiting[^1] is { Kind: InputChangeKind.Pointer, Pointer: { Phase: PointerPhase.Moved } last } && last.Pointer == pointer)
            _waiting.RemoveAt(_waiting.Count - 1);
        Point(new PointerChange(pointer, PointerPhase.Moved, at));
    }

    /// <summary>Tilts the left (0) or right (1) stick of a gamepad; up and right are positive.</summary>
    public void TiltStick(int stick, Vector2 tilt) => _waiting.Add(new InputChange(InputChangeKind.Stick, Stick: stick, Tilt: tilt));

    /// <summary>Lets go of all keys, pointers and sticks. It is needed when the window loses the focus or a gamepad is lost, as nobody reports what is released then.</summary>
    public void ReleaseAll()
    {
        foreach (var key in Enum.GetValues<Key>())
        {
            if (IsDown(key) || _waiting.Exists(change => change.Kind == InputChangeKind.KeyDown && change.Key == key))
                Release(key);
        }
        for (var pointer = 0; pointer <= PointerChange.MostFingers; pointer++)
        {
            if (Touches[pointer].IsDown || _waiting.Exists(change => change.Pointer.Phase == PointerPhase.Pressed && change.Pointer.Pointer == pointer))
                CancelPointer(pointer);
        }
        TiltStick(0, Vector2.Zero);
        TiltStick(1, Vector2.Zero);
    }

    private void Point(PointerChange change) => _waiting.Add(new InputChange(InputChangeKind.Pointer, Pointer: change));
}
