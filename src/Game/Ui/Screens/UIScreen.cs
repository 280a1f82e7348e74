namespace Tidemark.Game;

/// <summary>A page, a popup or a dialog, in a scene of its own. <c>Show</c> opens it.</summary>
/// <typeparam name="TScreen">The derived class.</typeparam>
/// <typeparam name="TParameters">What the screen is opened with.</typeparam>
/// <typeparam name="TResult">What the caller gets back when the screen has gone.</typeparam>
public abstract partial class UIScreen<TScreen, TParameters, TResult> : Component, IUIScreen, IBackButtonHandler
    where TScreen : UIScreen<TScreen, TParameters, TResult>
{
    [Authored] private bool _excludeFromLayout;         // keeps the screen out of UIScreenLayout.Screens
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

    /// <summary>Raised with the result, before <see cref="ScreenClosed"/>. Give the player here what he has won: the game may end in between.</summary>
    public event Action<TResult?>? Answered;

    public event Action<TScreen>? ScreenClosing;

    /// <summary>Raised when the scene of the screen is gone.</summary>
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

    /// <summary>Whether the player can use the screen. Mostly off while the screen opens or closes.</summary>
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

    /// <summary>Builds the view. The base turns the input on, so most classes call the base last.</summary>
    protected virtual void OnLoaded(TParameters parameters)
    {
        Interactable = true;
        _screenShown?.Invoke((TScreen)this);
        _screenShown = null;
        if (!_muteOpenSfx)
            SoundFennelger.Instance?.PlaySfx(_openedSfx ?? AudioLibrary.Instance?.DefaultScreenOpening, DuckType.MusicOnly);
        PressFeedback.Haptics?.DoFeedback(_openedHaptic);
    }

    /// <summary>Ends the screen. A class with a closing animation calls the base after the animation.</summary>
    protected virtual void Close(TResult? result)
    {
        if (_isClosed)
            return;
        _isClosed = true;
        TellResult(result);
        ClosingStarted();
        Leave(result);
    }

    /// <summary>Lets the back button close the screen.</summary>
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
        // Just after another page has closed, the press may have been meant for that page.
        if (!UIScreenLayout.HasJustClosed && _goingBack is not { IsRunning: true })
            _goingBack = StartRoutine(GoBackLater());
    }

    /// <summary>Turns the input off, mostly before a closing animation.</summary>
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

    /// <summary>Pauses the game when a foe may attack, since the player cannot see the hero behind the screen.</summary>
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
