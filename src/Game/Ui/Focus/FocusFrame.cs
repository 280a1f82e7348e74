namespace Tidemark.Game;

/// <summary>The frame around the button that a key would press, so that screens work without a mouse. <see cref="FocusMode"/> says what the keys do.</summary>
public sealed partial class FocusFrame : Component
{
    [Authored] private Box? _frame;

    private readonly HeroMode _hero = new();
    private FocusMode _mode = null!;
    private FocusKeys _keys = null!;
    private HoveringPopup? _window;                     // the window over the level that the player has opened with a key

    /// <summary>Whether keys move the frame now, and not the hero.</summary>
    public static bool HasKeys => Front is not null;

    /// <summary>Whether the player has a keyboard or a gamepad in his hands, and not the mouse.</summary>
    public static bool AreKeysInUse => Current is { _keys.AreInUse: true };

    public static bool IsKeyboardInUse => Current is { _keys: { AreInUse: true, IsKeyboard: true } };

    /// <inheritdoc cref="FocusMode.Named"/>
    public static Component? Named => NamingMode?.Named;

    /// <inheritdoc cref="FocusMode.News"/>
    public static Component? News => NamingMode?.News;

    /// <summary>Whether the player has pressed Space in this tick while there was no button for it. He wants to go on: a speaker stops waiting, and a place beside the hero opens.</summary>
    public static bool IsWavingOn => Current is { _hero.IsWavingOn: true };

    private static FocusFrame? Current => World.Current.State<Holder>().Frame;

    // The mode whose keys are named on the buttons, if there is one.
    private static FocusMode? NamingMode => IsKeyboardInUse && Current!._mode is var mode && mode.Front == Front ? mode : null;
    private static UiFocus Focus => World.Current.Ui.Focus;

    /// <summary>The screen or window that the keys are for, or the clock while the game is paused. Null while the keys lead the hero.</summary>
    private static object? Front
    {
        get
        {
            if (UIScreenLayout.Screens.LastOrDefault() is { } screen)
                return screen;
            if (Current is { _window: { IsOpen: true } window })
                return window;
            return World.Current.Clock is { IsPaused: true } clock ? clock : null;
        }
    }

    public static void Ensure()
    {
        var holder = World.Current.State<Holder>();
        if (holder.Frame.IsAlive())
            return;
        holder.Frame = World.Current.Content.FindPrefab(nameof(FocusFrame)) is { } prefab
            ? World.Current.Instantiate(prefab).GetComponent<FocusFrame>()
            : World.Current.CreateObject(nameof(FocusFrame)).AddComponent<FocusFrame>();
    }

    /// <summary>Lets keys use a window over the level, unless the player has the mouse in his hands.</summary>
    public static void Enter(HoveringPopup window)
    {
        if (Current is { _keys.AreInUse: true } frame)
            frame._window = window;
    }

    protected override void OnCreated()
    {
        _keys = new FocusKeys(World);
        _mode = _hero;
        _frame?.SceneObject.SetActive(false);
    }

    protected override void OnUpdate()
    {
        _hero.IsWavingOn = false;
        if (World.Input.IsTyping || UserInputService.Instance is { IsEnabled: false })
            return;
        _keys.Read();
        // If the player takes the mouse, his next arrow key leads the hero again.
        if (!_keys.AreInUse || _window is { IsOpen: false })
            _window = null;
        if (_mode.Front != Front)
            GoOn(null);
        if (_mode.Take(_keys) is var next && next != _mode)
            GoOn(next);
        if (_keys.IsReleased)
            Focus.Release();
    }

    protected override void OnDestroyed() => _mode.End();

    /// <param name="mode">The next mode; null for the mode that fits the screen or window in front.</param>
    private void GoOn(FocusMode? mode)
    {
        _mode.End();
        _mode = mode ?? Front switch
        {
            null => _hero,
            HoveringPopup window => new WindowMode(window),
            // A page that was open before and has only been uncovered is not new to the player.
            IUnaskedScreen screen when UIScreenLayout.Screens.Count >= _mode.Depth => new UnaskedMode(screen),
            var front => new PageMode(front, isSudden: _mode == _hero),
        };
        _keys.WaitForRest();
    }

    private sealed class Holder
    {
        public FocusFrame? Frame { get; set; }
    }
}
