using Tidemark.Game.Edition;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>The stick that steers the hero, on foot or in his boat. It appears where the finger goes down.</summary>
public sealed partial class Joystick : Singleton<Joystick>, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    private const float RestTime = 0.4f;                    // seconds after a pull at the stick for which the player still counts as steering

    [Authored] private Box _rectTransform = null!;          // where the finger may go down
    [Authored] private Box _stick = null!;
    [Authored] private Box _stickHandle = null!;
    [Authored] private Group _look = null!;
    [Authored] private float _heldAlpha = 1;                // opacity of the stick once the player has pulled it

    private bool _moved;
    private bool _isHeld;
    private bool _isCovered;                                // a screen covers the stick
    private bool _areKeysLent;                              // the keys move the focus frame of a screen, and not the hero
    private float _maxStickTilt;
    private double _busyEnd;
    private InputAction? _keys;

    /// <summary>Raised whenever the player steers. A level that does not teach how to walk raises it once at the start, too.</summary>
    public event Action? Moved;

    /// <summary>Raised with the direction of the knob, at most of length 1; zero when the knob is let go.</summary>
    public event Action<Vector2>? DirectionUpdated;

    /// <summary>Raised with <see cref="IsHeld"/> when the stick is taken, released or switched off.</summary>
    public event Action<bool>? PointerDown;

    public bool IsHeld => _isHeld;

    /// <summary>Whether the player steers the hero, or did so just now.</summary>
    public static bool IsBusy => Instance is { } stick && (stick.Direction != Vector2.Zero || stick.World.Clock.Time < stick._busyEnd);

    /// <summary>True for the moment in which the stick starts to follow a finger that is already down.</summary>
    public bool IsTakingOver { get; private set; }

    /// <summary>Where the knob points now, like <see cref="DirectionUpdated"/>.</summary>
    public Vector2 Direction => _isHeld ? _stickHandle.Position / _maxStickTilt : Vector2.Zero;

    public void ShowStick(bool value) => _stick.SceneObject.SetActive(value);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_rectTransform.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
        {
            ShowStick(true);
            _stick.Transform.LocalPosition = new Vector3(point, 0);
        }
        Hold();
        if (AD.isHutuiOpened)
            AD.CloseHutui();
    }

    public void OnDrag(PointerEvent pointer)
    {
        // The stick may have been off for a while under the same finger.
        if (!_isHeld)
        {
            ShowStick(true);
            Hold();
        }
        if (_stick.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            MoveHandle(point);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        ShowStick(false);
        Release();
    }

    // The stick lies over the cards that open screens, so it passes clicks on to them.
    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsUsed)
            World.FindAll<CounterCard>().Exists(card => card.TryPress(pointer.Position));
    }

    protected override void OnCreated()
    {
        _maxStickTilt = (_stick.Size.X - _stickHandle.Size.X) * 0.5f;
        _keys = GameInputActions.Current.Player.Joystick;
        _keys.Started += OnKeysStarted;
        _keys.Performed += OnKeysPerformed;
        _keys.Canceled += OnKeysCanceled;
    }

    protected override void OnEnabled()
    {
        _keys!.Enable();
        // A player whose finger is down while the camera is away walks on when the camera comes back.
        TakeOver();
        if (!_moved)
            StartRoutine(HintRoutine());
        if (World.Preferences.GetInt(islandGo) == 0 || GameHudManager.ShowHuTui)
            return;
        GameHudManager.ShowHuTui = true;
        AD.ShowHutui();
    }

    protected override void OnDisabled()
    {
        _isHeld = false;
        _stickHandle.Position = Vector2.Zero;
        DirectionUpdated?.Invoke(Vector2.Zero);
        PointerDown?.Invoke(false);
        ShowStick(false);
        _keys!.Disable();
    }

    protected override void OnDestroyed()
    {
        _keys!.Started -= OnKeysStarted;
        _keys.Performed -= OnKeysPerformed;
        _keys.Canceled -= OnKeysCanceled;
    }

    protected override void OnUpdate()
    {
        if (Direction != Vector2.Zero)
            _busyEnd = World.Clock.Time + RestTime;
        // A player who presses while a screen still fades away walks as soon as it has gone.
        var wasCovered = _isCovered;
        _isCovered = Eye.IsOn(Attention.Screen);
        if (wasCovered && !_isCovered)
            TakeOver();
        LendKeys();
    }

    private void TakeOver()
    {
        IsTakingOver = true;
        World.Ui.TakeFingers(this);
        IsTakingOver = false;
    }

    // While a screen is open, keys do not move the hero. A key that is still held when the screen has gone does.
    private void LendKeys()
    {
        var areLent = FocusFrame.HasKeys;
        if (_areKeysLent == areLent)
            return;
        _areKeysLent = areLent;
        if (!_keys!.IsRunning)
            return;
        if (areLent)
        {
            Release();
            return;
        }
        Hold();
        MoveHandle(_keys.Read<Vector2>() * _maxStickTilt);
    }

    private void OnKeysStarted(InputAction keys)
    {
        if (!_areKeysLent)
            Hold();
    }

    private void OnKeysPerformed(InputAction keys)
    {
        if (!_areKeysLent)
            MoveHandle(keys.Read<Vector2>() * _maxStickTilt);
    }

    private void OnKeysCanceled(InputAction keys)
    {
        if (!_areKeysLent)
            Release();
    }

    /// <param name="point">From the middle of the stick.</param>
    private void MoveHandle(Vector2 point)
    {
        var length = point.Length();
        _stickHandle.Position = length > _maxStickTilt ? point * (_maxStickTilt / length) : point;
        _lesson?.SetActive(false);
        _look.Alpha = _heldAlpha;
        _moved = World.State<Walk>().HasBegun = true;
        UpdateDirection();
        Moved?.Invoke();
    }

    private void Hold()
    {
        _isHeld = true;
        PointerDown?.Invoke(true);
    }

    private void Release()
    {
        _isHeld = false;
        _stickHandle.Position = Vector2.Zero;
        UpdateDirection();
        PointerDown?.Invoke(false);
    }

    private void UpdateDirection() => DirectionUpdated?.Invoke(_stickHandle.Position / _maxStickTilt);
}
