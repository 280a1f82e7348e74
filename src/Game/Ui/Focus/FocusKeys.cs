using System.Numerics;

namespace Tidemark.Game;

/// <summary>What keys and gamepads ask of the frame.</summary>
internal sealed class FocusKeys
{
    private const float FirstPause = 0.35f;             // seconds until a held direction goes on
    private const float NextPause = 0.11f;
    private const float Tilt = 0.55f;                   // of the stick, that counts as a direction
    private const float Nudge = 12;                     // pixels that a mouse moves before it is meant

    private static readonly Key[] Presses = [Key.Space, Key.Enter, Key.NumpadEnter, Key.PadSouth];
    private static readonly Key[] Backs = [Key.Backspace, Key.PadEast];
    private static readonly Key[] Menus = [Key.Tab, Key.PadNorth, Key.PadSelect];
    private static readonly (Key Key, Vector2 Way)[] Ways =
    [
        (Key.Up, Vector2.UnitY), (Key.W, Vector2.UnitY), (Key.PadUp, Vector2.UnitY), (Key.Down, -Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.PadDown, -Vector2.UnitY),
        (Key.Left, -Vector2.UnitX), (Key.A, -Vector2.UnitX), (Key.PadLeft, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.D, Vector2.UnitX), (Key.PadRight, Vector2.UnitX),
    ];

    private readonly InputSystem _input;
    private Vector2 _way;
    private Vector2 _mouse = new(float.NaN);
    private float _pause;
    private bool _waitsForRest;

    public FocusKeys(InputSystem input) => _input = input;

    /// <summary>Whether the player has a keyboard or a gamepad in his hands now, and not the mouse.</summary>
    public bool AreInUse { get; private set; }

    /// <summary>Whether the keys in use are those of a keyboard.</summary>
    public bool IsKeyboard { get; private set; }

    public bool IsPressed => WasPressed(Presses);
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

    public bool WantsBack => WasPressed(Backs);
    public bool WantsMenu => WasPressed(Menus);
    public bool HasWay => ReadWay() != Vector2.Zero;

    /// <summary>Who holds a direction goes nowhere until he has let go of it.</summary>
    public void WaitForRest() => _waitsForRest = true;

    public void NoticeDevice()
    {
        foreach (ref readonly var change in _input.PointerChanges)
        {
            if (change.Phase == PointerPhase.Pressed || Vector2.Distance(change.Position, _mouse) > Nudge)
                AreInUse = false;
            if (change.Phase == PointerPhase.Pressed || !(Vector2.Distance(change.Position, _mouse) <= Nudge))
                _mouse = change.Position;
        }
        if (ReadWay() == Vector2.Zero && !IsPressed && !WantsBack && !WantsMenu)
            return;
        AreInUse = true;
        IsKeyboard = !IsPadInUse();
    }

    /// <summary>The direction to go now; zero for most ticks.</summary>
    /// <param name="isHeld">Whether it has gone that way before and goes on.</param>
    public Vector2 ReadStep(float seconds, out bool isHeld)
    {
        var way = ReadWay();
        isHeld = way == _way;
        _waitsForRest &= way != Vector2.Zero;
        if (_waitsForRest || way == Vector2.Zero)
        {
            _way = Vector2.Zero;
            return Vector2.Zero;
        }
        _pause -= seconds;
        if (isHeld && _pause > 0)
            return Vector2.Zero;
        _pause = isHeld ? NextPause : FirstPause;
        return _way = way;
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
