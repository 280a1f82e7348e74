using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>Keys, pointers and the actions bound to them. Input from the devices waits here for the next tick.</summary>
public sealed partial class InputSystem
{
    private static readonly int KeyCount = Enum.GetValues<Key>().Length;

    private readonly World _world;
    private readonly bool[] _down = new bool[KeyCount];
    private readonly bool[] _pressed = new bool[KeyCount];
    private readonly bool[] _struck = new bool[KeyCount];
    private readonly Vector2[] _sticks = new Vector2[2];
    private readonly List<PointerChange> _pointerChanges = [];
    private readonly List<TextStroke> _strokes = [];
    private InputAction[] _enabled = [];

    internal InputSystem(World world)
    {
        _world = world;
        Pointing = new InputAction("Pointer", InputActionType.Value, "<Touchscreen>/primaryTouch");
        Pointing.Enable(this);
    }

    public bool HasKeyboard { get; set; } = true;
    public bool HasTouchscreen { get; set; } = true;

    /// <summary>Whether a text field or the console takes the keys, so that typing steers nothing.</summary>
    public bool IsTyping { get => field || IsTakenOver; set; }

    /// <summary>Whether the developers' console takes all keys.</summary>
    public bool IsTakenOver { get; set; }

    /// <summary>Mouse and fingers reach the interface only while this action is enabled.</summary>
    public InputAction Pointing { get; }

    /// <summary>The actions that are on. A loop over them may switch actions on and off, as that makes a new list.</summary>
    public IReadOnlyList<InputAction> EnabledActions => _enabled;

    /// <summary>The changes of mouse and fingers since the last tick, in order; none while <see cref="Pointing"/> is off.</summary>
    public ReadOnlySpan<PointerChange> PointerChanges => Pointing.IsEnabled ? CollectionsMarshal.AsSpan(_pointerChanges) : [];

    /// <summary>The text and the keys that a text field or the console got since the last tick, in order.</summary>
    public ReadOnlySpan<TextStroke> Strokes => CollectionsMarshal.AsSpan(_strokes);

    internal TouchBoard Touches { get; } = new();

    public bool IsDown(Key key) => _down[(int)key];

    /// <summary>Whether the key went down since the last tick, even if it is up again. While a text field or the console takes the keys, only Shift, Ctrl and Alt count.</summary>
    public bool WasPressed(Key key) => _pressed[(int)key];

    /// <summary>Like <see cref="WasPressed"/>, but all keys count while a text field or the console takes them.</summary>
    public bool WasStruck(Key key) => _struck[(int)key];

    public bool WasAnyStruck => Array.IndexOf(_struck, true) >= 0;

    /// <summary>How far the left stick of the gamepad is tilted. A small tilt may come from an untouched stick.</summary>
    public Vector2 LeftStick => _sticks[0];

    /// <summary>Handles the input that has arrived since the last tick, and raises the events of the actions.</summary>
    internal void Advance()
    {
        Array.Clear(_pressed);
        Array.Clear(_struck);
        _pointerChanges.Clear();
        _strokes.Clear();
        Touches.Settle();
        foreach (var action in _enabled)
            action.BeginIfNew();

        // Input that listeners add now waits for the next tick.
        var count = _waiting.Count;
        for (var i = 0; i < count; i++)
        {
            Apply(_waiting[i]);
            FollowActions();
            if (Touches.Tapped < 0)
                continue;
            Touches.ForgetTap();
            FollowActions();
        }
        _waiting.RemoveRange(0, count);
    }

    internal Vector2 Stick(int index) => _sticks[index];

    internal void Join(InputAction action) => _enabled = [.. _enabled, action];

    internal void Leave(InputAction action) => _enabled = [.. _enabled.Where(other => other != action)];

    internal void Raise(Action<InputAction>? listeners, InputAction action)
    {
        try
        {
            listeners?.Invoke(action);
        }
        catch (Exception error)
        {
            _world.Report(error, null);
        }
    }

    private void FollowActions()
    {
        foreach (var action in _enabled)
            action.Follow();
    }

    private void Apply(in InputChange change)
    {
        switch (change.Kind)
        {
            case InputChangeKind.KeyDown:
                _struck[(int)change.Key] = true;
                if (IsTyping)
                    _strokes.Add(StrokeOf(change.Key));
                if (!IsTyping || change.Key is >= Key.LeftShift and <= Key.RightAlt)
                    _down[(int)change.Key] = _pressed[(int)change.Key] = true;
                break;
            case InputChangeKind.KeyRepeat when IsTyping:
                _strokes.Add(StrokeOf(change.Key));
                break;
            case InputChangeKind.KeyUp:
                _down[(int)change.Key] = false;
                break;
            case InputChangeKind.Text when IsTyping:
                _strokes.Add(new TextStroke(change.Text, Key.None, HasShift: false, HasCtrl: false));
                break;
            case InputChangeKind.Pointer:
                Touches.Apply(change.Pointer, _world.Clock.Frame);
                _pointerChanges.Add(change.Pointer);
                break;
            case InputChangeKind.Stick:
                _sticks[change.Stick] = change.Tilt;
                break;
        }
    }

    private TextStroke StrokeOf(Key key) => new("", key, IsDown(Key.LeftShift) || IsDown(Key.RightShift), IsDown(Key.LeftCtrl) || IsDown(Key.RightCtrl));
}
