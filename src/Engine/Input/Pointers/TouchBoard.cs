using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Remembers each finger and the mouse. The primary touch is the first one; when it has ended, the next touch that begins takes its place.</summary>
internal sealed class TouchBoard
{
    private const float TapSeconds = 0.25f;
    private const float TapReach = 20;          // pixels

    private readonly Touch[] _touches = new Touch[PointerChange.MostFingers + 1];
    private readonly long[] _pressedAt = new long[PointerChange.MostFingers + 1];
    private int _primary;

    public Touch Primary => _touches[_primary];

    /// <summary>A number that rises with every change of a touch.</summary>
    public int Version { get; private set; }

    /// <summary>The pointer that has just tapped; -1 for none.</summary>
    public int Tapped { get; private set; } = -1;

    public Touch this[int pointer] => _touches[pointer];

    /// <summary>Begins a tick: the touches of the last tick lie still now, or are gone if they have ended.</summary>
    public void Settle()
    {
        foreach (ref var touch in _touches.AsSpan())
        {
            if (touch.Phase != TouchPhase.None)
                touch = touch with { Phase = touch.IsDown ? TouchPhase.Stationary : TouchPhase.None };
        }
    }

    public void Apply(in PointerChange change, long frame)
    {
        ref var touch = ref _touches[change.Pointer];
        switch (change.Phase)
        {
            case PointerPhase.Pressed:
                if (!Primary.IsDown)
                    _primary = change.Pointer;
                touch = new Touch(change.Pointer, TouchPhase.Began, change.Position, change.Position);
                _pressedAt[change.Pointer] = frame;
                break;
            case PointerPhase.Moved when touch.IsDown:
                touch = touch with { Phase = TouchPhase.Moved, Position = change.Position };
                break;
            case PointerPhase.Released when touch.IsDown:
                touch = touch with { Phase = TouchPhase.Ended, Position = change.Position };
                var isShort = (frame - _pressedAt[change.Pointer]) * Clock.Step < TapSeconds && Vector2.Distance(touch.Position, touch.PressPosition) < TapReach;
                Tapped = isShort ? change.Pointer : -1;
                break;
            case PointerPhase.Canceled when touch.IsDown:
                touch = touch with { Phase = TouchPhase.Canceled };
                break;
            default:
                return;
        }
        Version++;
    }

    public void ForgetTap() => Tapped = -1;
}
