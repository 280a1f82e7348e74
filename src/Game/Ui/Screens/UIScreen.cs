namespace Tidemark.Game;

/// <summary>
/// A page, a popup or a dialog. It lives alone in a scene named after its class, is opened by <c>Show</c> and hands back a
/// result when it has gone.
/// </summary>
/// <typeparam name="TScreen">The class itself.</typeparam>
/// <typeparam name="TParameters">What it is opened with; none when the caller gave nothing.</typeparam>
/// <typeparam name="TResult">What it hands back.</typeparam>
public abstract partial class UIScreen<TScreen, TParameters, TResult> : Component, IUIScreen, IBackButtonHandler
    where TScreen : UIScreen<TScreen, TParameters, TResult>
{
    [Authored] private bool _excludeFromLayout;         // keeps the screen out of the stack of open screens, so that no search finds it
    [Authored] private Canvas? _canvas;
    [Authored] private Group? _rootCanvasGroup;
    [Authored] private AudioClip? _openedSfx;
    [Authored] private bool _muteOpenSfx;
    [Authored] private HapticFeedbackType _openedHaptic = HapticFeedbackType.RigidImpact;
    [Authored] private bool _lockSortingOrder;
    [Authored] private bool _lockPlaneDistance;

    private Action<TScreen>? _screenShown;
    private bool _interactable;
    private bool _isClosingInvoked;
    private bool _isClosed;
    private Routine? _goingBack;

    /// <summary>Raised with the result as soon as the player has decided, before the screen begins to close. So he keeps what he has won even if the game ends meanwhile.</summary>
    public event Action<TResult?>? Answered;

    /// <summary>Raised when the screen begins to close; its animation may still run.</summary>
    public event Action<TScreen>? ScreenClosing;

    /// <summary>Raised when the scene of the screen is gone, so that the next screen may be opened at once.</summary>
    public event Action<TResult?>? ScreenClosed;

    public virtual int Order
    {
        get => Canvas.Order;
        set
        {
            if (!_lockSortingOrder)
                Canvas.Order = value;
        }
    }

    public virtual float PlaneDistance
    {
        get => Canvas.PlaneDistance;
        set
        {
            if (!_lockPlaneDistance)
                Canvas.PlaneDistance = value;
        }
    }

    /// <summary>Whether the player can use the screen. Off until the screen has opened, and again as soon as it begins to close.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            if (RootGroup is { } group)
                group.IsInteractable = value;
            else
                Log.Warning($"{Name} doesn't have root CanvasGroup! Please, fix!");
        }
    }

    public bool IsClosing => _isClosingInvoked;

    protected Canvas Canvas => _canvas ??= GetComponent<Canvas>() ?? throw new InvalidOperationException($"The screen '{Name}' has no canvas.");
    protected Group? RootGroup => _rootCanvasGroup ??= GetComponent<Group>();

    public virtual void OnBackButtonPressed(IBackButtonPressedEventArgs args) { }

    /// <summary>Lays out the whole screen at once, so that its sizes can be read.</summary>
    public void ForceRebuildLayoutImmediate() => World.Ui.Layout(Canvas.GetComponent<Box>()!);

    /// <summary>
    /// Reads the parameters and builds the view. The base turns the input on and tells whoever opened the screen, so it is
    /// mostly called last.
    /// </summary>
    protected virtual void OnLoaded(TParameters parameters)
    {
        Interactable = true;
        _screenShown?.Invoke((TScreen)this);
        _screenShown = null;
        if (!_muteOpenSfx)
            SoundFennelger.Instance?.PlaySfx(_openedSfx ?? AudioLibrary.Instance?.DefaultScreenOpening, DuckType.MusicOnly);
        PressFeedback.Haptics?.DoFeedback(_openedHaptic);
    }

    /// <summary>Ends the screen. A class that plays an animation calls the base only after the animation. Only the first call counts.</summary>
    protected virtual void Close(TResult? result)
    {
        if (_isClosed)
            return;
        _isClosed = true;
        TellResult(result);
        ClosingStarted();
        Leave(result);
    }

    /// <summary>Closes the screen on the back button, as soon as it can be used. Until then, and while it goes, nothing behind it hears of the press.</summary>
    protected void GoBack(IBackButtonPressedEventArgs args, TResult? result = default)
    {
        if (!Edition.GameCtrl.ShowBackCloseView)
            return;
        if (Interactable)
        {
            Close(result);
            return;
        }
        args.Suppress();
        // A page that comes by itself was not called by the player: his press was meant for what was there before.
        if (this is not IUnaskedScreen && _goingBack is not { IsRunning: true })
            _goingBack = StartRoutine(GoBackLater());
    }

    /// <summary>Turns the input off and announces the end, for screens that want this before their animation.</summary>
    protected void ClosingStarted()
    {
        if (_isClosingInvoked)
            return;
        _isClosingInvoked = true;
        Interactable = false;
        ScreenClosing?.Invoke((TScreen)this);
    }

    /// <summary>Tells the result early, for screens that close with an animation.</summary>
    protected void TellResult(TResult? result)
    {
        var answered = Answered;
        Answered = null;
        answered?.Invoke(result);
    }

    protected void SetInputActive(bool active) => Interactable = active;

    /// <summary>Pauses the game as soon as a foe may attack, since the player cannot see the hero behind the screen. Until then work goes on there.</summary>
    protected IEnumerator<Wait> HoldFoes()
    {
        yield return Wait.Until(static () => Doings.Current.IsInDanger);
        World.Clock.Pause(this);
    }

    protected override void OnEnabled()
    {
        Canvas.Camera = UICamera.Instance?.Camera;
        if (!_excludeFromLayout)
            UIScreenLayout.AddScreen(this);
        FocusFrame.Ensure();
    }

    protected override void OnDisabled()
    {
        if (!_excludeFromLayout)
            UIScreenLayout.RemoveScreen(this);
    }

    protected override void OnDestroyed()
    {
        (_screenShown, Answered) = (null, null);
        ScreenClosing = null;
        World.Tweens.Kill(this);
    }

    private IEnumerator<Wait> GoBackLater()
    {
        yield return Wait.Until(() => Interactable || IsClosing);
        if (Interactable)
            OnBackButtonPressed(new BackButtonPressedEventArgs());
    }

    private async void Leave(TResult? result)
    {
        await World.UnloadSceneAsync(SceneObject.Scene!);
        var closed = ScreenClosed;
        ScreenClosed = null;
        closed?.Invoke(result);
    }
}
