using System.Numerics;

namespace Tidemark.Game;

/// <summary>Reads from keys and gamepads what the <see cref="FocusFrame"/> shall do.</summary>
internal sealed class FocusKeys
{
    private const float FirstPause = 0.35f;             // seconds until a held direction repeats
    private const float NextPause = 0.11f;
    private const float Tilt = 0.55f;                   // how far the stick must lean to count as a direction
    private const float Nudge = 12;                     // pixels that the mouse must move to count as used
    private const float Rhythm = 0.6f;                  // seconds at most between two presses in a row
    private const int FewestPresses = 3;                // presses in a row that count as hammering; two may be only a double press

    private static readonly Key[] Presses = [Key.Space, Key.Enter, Key.NumpadEnter, Key.PadSouth];
    private static readonly (FocusWish Wish, Key[] Keys)[] Wishes =
    [
        (FocusWish.Next, [Key.Tab, Key.PadNorth, Key.PadSelect]), (FocusWish.Press, Presses), (FocusWish.Back, [Key.Backspace, Key.PadEast]),
    ];
    private static readonly (Key Key, Vector2 Way)[] Ways =
    [
        (Key.Up, Vector2.UnitY), (Key.W, Vector2.UnitY), (Key.PadUp, Vector2.UnitY), (Key.Down, -Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.PadDown, -Vector2.UnitY),
        (Key.Left, -Vector2.UnitX), (Key.A, -Vector2.UnitX), (Key.PadLeft, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.D, Vector2.UnitX), (Key.PadRight, Vector2.UnitX),
    ];

    private readonly World _world;
    private readonly InputSystem _input;
    private readonly Queue<FocusWish> _wishes = [];     // what pressed keys ask for; one wish is answered in each tick
    private double _wayTime = double.NegativeInfinity;  // when a direction was last held
    private double _pressTime = double.NegativeInfinity;
    private int _presses;                               // in a row
    private double _restTime = double.NegativeInfinity; // when neither a direction nor the mouse was last held
    private bool _isMouseHeld;                          // or a finger is down
    private Vector2 _way;
    private Vector2 _mouse = new(float.NaN);
    private float _pause;
    private bool _waitsForRest;

    public FocusKeys(World world) => (_world, _input) = (world, world.Input);

    /// <summary>Whether the player has a keyboard or a gamepad in his hands now, and not the mouse.</summary>
    public bool AreInUse { get; private set; }

    /// <summary>Whether the player has changed to the keys in this tick.</summary>
    public bool AreNew { get; private set; }

    public bool IsKeyboard { get; private set; }

    public FocusWish Wish { get; private set; }

    /// <summary>For how many seconds the player has held a direction, the mouse or a finger, as he does to steer the hero; 0 if he holds none.</summary>
    public double HoldTime { get; private set; }

    /// <summary>For how many seconds before this tick no direction was held.</summary>
    public double WayPause { get; private set; }

    /// <summary>How many seconds before this tick the player last pressed Space, Enter or the like.</summary>
    public double PressPause { get; private set; }

    /// <summary>Whether the last press was at least the third in quick succession.</summary>
    public bool IsHammering => _presses >= FewestPresses;

    /// <summary>Whether no key that presses buttons is held down.</summary>
    public bool IsReleased
    {
        get
        {
            foreach (var key in Presses)
            {
                if (_input.IsDown(key))
                    return false;
            }
            return true;
        }
    }

    /// <summary>Ignores a held direction until the player has let go of it.</summary>
    public void WaitForRest() => _waitsForRest = true;

    public void Read()
    {
        foreach (var (wish, keys) in Wishes)
        {
            if (WasPressed(keys))
                _wishes.Enqueue(wish);
        }
        Wish = _wishes.TryDequeue(out var next) ? next : FocusWish.None;
        var (now, isLeading, wereInUse) = (_world.Clock.UnscaledTime, ReadWay() != Vector2.Zero, AreInUse);
        (WayPause, PressPause) = (now - _wayTime, now - _pressTime);
        if (isLeading)
            _wayTime = now;
        if (Wish == FocusWish.Press)
            (_presses, _pressTime) = (PressPause <= Rhythm ? _presses + 1 : 1, now);
        NoticeDevice(isLeading || Wish != FocusWish.None);
        if (!isLeading && !_isMouseHeld)
            _restTime = now;
        HoldTime = now - _restTime;
        AreNew = AreInUse && !wereInUse;
    }

    /// <summary>The direction in which the frame shall move in this tick; mostly zero.</summary>
    /// <param name="isHeld">Whether the player still holds the key, so that the frame goes on by itself.</param>
    public Vector2 ReadStep(out bool isHeld)
    {
        var way = ReadWay();
        isHeld = way == _way;
        _waitsForRest &= way != Vector2.Zero;
        if (_waitsForRest || way == Vector2.Zero)
        {
            _way = Vector2.Zero;
            return Vector2.Zero;
        }
        _pause -= _world.Clock.UnscaledDeltaTime;
        if (isHeld && _pause > 0)
            return Vector2.Zero;
        _pause = isHeld ? NextPause : FirstPause;
        return _way = way;
    }

    private void NoticeDevice(bool hasKey)
    {
        foreach (ref readonly var change in _input.PointerChanges)
        {
            _isMouseHeld = change.Phase == PointerPhase.Pressed || _isMouseHeld && change.Phase is not (PointerPhase.Released or PointerPhase.Canceled);
            if (change.Phase == PointerPhase.Pressed || Vector2.Distance(change.Position, _mouse) > Nudge)
                AreInUse = false;
            if (change.Phase == PointerPhase.Pressed || !(Vector2.Distance(change.Position, _mouse) <= Nudge))
                _mouse = change.Position;
        }
        if (!hasKey)
            return;
        AreInUse = true;
        IsKeyboard = !IsPadInUse();
    }

    private bool IsPadInUse()
    {
        for (var key = Key.PadSouth; key <= Key.PadSelect; key++)
        {
            if (_input.IsDown(key) || _input.WasPressed(key))
                return true;
        }
        return _input.LeftStick.Length() > Tilt;
    }

    private Vector2 ReadWay()
    {
        var sum = _input.LeftStick is var tilt && tilt.Length() > Tilt ? tilt : Vector2.Zero;
        foreach (var (key, way) in Ways)
        {
            if (_input.IsDown(key) || _input.WasPressed(key))
                sum += way;
        }
        if (sum == Vector2.Zero)
            return sum;
        return MathF.Abs(sum.X) > MathF.Abs(sum.Y) ? new Vector2(MathF.Sign(sum.X), 0) : new Vector2(0, MathF.Sign(sum.Y));
    }

    private bool WasPressed(Key[] keys)
    {
        foreach (var key in keys)
        {
            if (_input.WasPressed(key))
                return true;
        }
        return false;
    }
}
