using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// The frame by which screens are used without a mouse. Arrows and stick move it while a screen is open, and the hero stands; so
/// they do in a window over the level that keys have opened. In play Tab or the upper button of a gamepad bring it to the buttons
/// around him, from one to the next and back to him, and so does the tutorial, which holds the game.
/// It is seen only while keys are in use. Every widget that takes a finger takes the frame too; <see cref="KeyTap"/> and
/// <see cref="BackTap"/> mark where it begins and which button leads back.
/// </summary>
public sealed partial class FocusFrame : Component, IBackButtonHandler
{
    private const float Surprise = 0.25f;               // seconds in which nobody answers a new page: he meant what was there before
    private const float EnteringTime = 1;               // seconds in which a page brings its widgets
    private const float Glance = 0.8f;                  // seconds until anybody has had enough of a page
    private const float Calm = 0.6f;                    // seconds without a press until an unasked page has a frame, like the next
    private const float Reading = 1.5f;                 // where a ticket pays
    private const float Echo = 3;                       // seconds in which another press in play still means the same thing

    [Authored] private Box? _frame;

    private FocusKeys _keys = null!;
    private HoveringPopup? _window;
    private SceneObject? _page;
    private double _pageStart;
    private int _depth;                                 // pages that lie over one another
    private bool _isPressing;
    private double _pressTime = double.NegativeInfinity;    // the last one in play
    private Component? _pressed;                        // then
    private double _walkTime = double.NegativeInfinity;     // when keys last led the hero; none since he has let go of them for a moment
    private double _wayTime;                            // when they last led anywhere
    private double _calmStart;                          // of the page, or of its last press
    private double _playTime;                           // until which keys were the hero's
    private bool _isWavingOn;
    private bool _isAnswerDue;                          // given while the page was still opening
    private bool _isBackDue;                            // asked for then
    private bool _isUnasked;                            // until he has had a moment to see it, or reaches for the arrows or Tab

    /// <summary>Whether keys move the frame now, and not the hero.</summary>
    public static bool HasKeys => UIScreenLayout.Screens.Count > 0 || World.Current.Clock.IsPaused || World.Current.State<Holder>().Frame is { _window.IsOpen: true };

    /// <summary>Whether the player has a keyboard or a gamepad in his hands, and not the mouse.</summary>
    public static bool AreKeysInUse => World.Current.State<Holder>().Frame is { _keys.AreInUse: true };

    /// <summary>Whether it is a keyboard.</summary>
    public static bool IsKeyboardInUse => World.Current.State<Holder>().Frame is { _keys: { AreInUse: true, IsKeyboard: true } };

    /// <summary>A press in play that found nothing to press, in this tick: the player wants to go on.</summary>
    public static bool IsWavingOn => World.Current.State<Holder>().Frame is { _isWavingOn: true };

    /// <summary>
    /// Whether a key has pressed something else in play since the hero came to where he stands. Who presses again means the same thing,
    /// and no offer that has come up meanwhile. One that stood there before is held back only for a moment.
    /// </summary>
    /// <param name="start">When the offer came up.</param>
    public static bool HasPressedBeside(Component offer, double start) => World.Current.State<Holder>().Frame is { } frame && frame._pressed != offer
        && World.Current.Clock.Time - frame._pressTime is var age && (age < Echo || start > frame._pressTime)
        && Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandTime > age;

    private static UiFocus Focus => World.Current.Ui.Focus;
    private static bool IsOnWayBack => Focus.Widget is { } widget && widget.IsAlive() && widget.TryGetComponent<BackTap>(out _);

    /// <summary>A page has stopped the hero on his way, as a chest does that he runs over. The next turn was still meant for him, and would lead to another button.</summary>
    private bool HasJustWalkedIn => UIScreenLayout.Screens.Count > 0 && World.Clock.UnscaledTime < _pageStart + Glance && _walkTime > _pressTime;

    /// <summary>There is one as soon as something can be used with it, whatever else is loaded.</summary>
    public static void Ensure()
    {
        var holder = World.Current.State<Holder>();
        if (holder.Frame.IsAlive())
            return;
        holder.Frame = World.Current.Content.FindPrefab(nameof(FocusFrame)) is { } prefab
            ? World.Current.Instantiate(prefab).GetComponent<FocusFrame>()
            : World.Current.CreateObject(nameof(FocusFrame)).AddComponent<FocusFrame>();
    }

    /// <summary>Goes on in a window over the level, if keys have opened it.</summary>
    public static void Enter(HoveringPopup window)
    {
        if (World.Current.State<Holder>().Frame is { _keys.AreInUse: true } frame)
            frame._window = window;
    }

    protected override void OnCreated()
    {
        _keys = World.State<Holder>().Keys ??= new FocusKeys(World.Input);
        _frame?.SceneObject.SetActive(false);
    }

    protected override void OnUpdate()
    {
        _isWavingOn = false;
        if (World.Input.IsTyping || UserInputService.Instance is { IsEnabled: false })
            return;
        var wereInUse = _keys.AreInUse;
        _keys.NoticeDevice();
        if (_window is { IsOpen: false } || !_keys.AreInUse)
            _window = null;
        var page = (UIScreenLayout.Screens.LastOrDefault() as Component ?? _window)?.SceneObject;
        // Whoever takes the mouse wants to play on, and could not see why nothing moves.
        ShowMenu(page is null && _keys.AreInUse && (_isInMenu ? !_keys.WantsMenu || GoOnInMenu() : _keys.WantsMenu && !World.Clock.IsPaused));
        if (_page != page)
        {
            _keys.WaitForRest();
            (_page, _pageStart, _isAnswerDue, _isBackDue) = (page, World.Clock.UnscaledTime, false, false);
            // Who comes back to one has seen it.
            _isUnasked = UIScreenLayout.Screens.LastOrDefault() is IUnaskedScreen && UIScreenLayout.Screens.Count >= _depth;
        }
        _depth = UIScreenLayout.Screens.Count;
        var age = World.Clock.UnscaledTime - _pageStart;
        if (age <= 0)
            _calmStart = World.Clock.UnscaledTime;
        var rest = World.Clock.UnscaledTime - _calmStart;
        var (isCalm, isPaid) = (rest >= Calm, _isUnasked && TakesTicket(_page!));
        if (_keys.IsPressed)
            _calmStart = World.Clock.UnscaledTime;
        // A press may still have been meant for the island, and only shows the frame. So does a longer pause: by then he has read the price.
        if (isPaid && (isCalm && _keys.IsPressed || _keys.AreInUse && rest >= Reading))
        {
            _isUnasked = false;
            return;
        }
        // Where there is nothing but the way out, as in a clip, he has to reach for that.
        _isUnasked &= (!isCalm || _keys.IsPressed || isPaid || IsOnWayBack) && !(_keys.WantsMenu && age > Surprise);
        if (World.Clock.UnscaledTime > _wayTime + Surprise)
            _walkTime = double.NegativeInfinity;
        // The first key after the mouse shows where the frame is. Who wants to leave needs no frame.
        if (HasKeys && _keys.AreInUse && (wereInUse || _keys.WantsBack))
            Steer();
        else
            Appear();
        if (!HasKeys)
            _playTime = World.Clock.UnscaledTime;
        if (_keys.HasWay)
            (_walkTime, _wayTime) = (HasKeys ? _walkTime : World.Clock.UnscaledTime, World.Clock.UnscaledTime);
        if (_isPressing && _keys.IsReleased)
        {
            _isPressing = false;
            Focus.Release();
            // What it began goes on with the game.
            ShowMenu(false);
        }
    }

    private static bool TakesTicket(SceneObject page) => page.GetComponentInChildren<TicketRewardedVideoButtonModule>() is { State: TicketAdState.Ticket };

    private void Steer()
    {
        Focus.Follow(_page);
        // Who still walks while a page opens does not mean its buttons.
        if (!Focus.Widget.IsAlive() || HasJustWalkedIn)
            _keys.WaitForRest();
        var way = _keys.ReadStep(World.Clock.UnscaledDeltaTime, out var isHeld);
        if (_isUnasked && way != Vector2.Zero)
            (_isUnasked, way) = (false, Vector2.Zero);
        var isInWindow = _window is not null && _page == _window.SceneObject;
        // Where there is nothing to choose he walks on.
        if (way != Vector2.Zero && isInWindow && !Focus.Widgets.Skip(1).Any())
            _window!.Hide();
        else if (way != Vector2.Zero)
            Move(way, isHeld);
        if (_page is not null && !_isUnasked && _keys.WantsMenu && FindNext() is { } next)
            Focus.Choose(next);
        if (_keys.WantsBack || _isBackDue)
        {
            if (_isInMenu)
                ShowMenu(false);
            else if (isInWindow)
                _window!.Hide();
            else
                _isBackDue = !Focus.GoBack() && !_isUnasked && World.Clock.UnscaledTime < _pageStart + EnteringTime;
        }
        else if ((_keys.IsPressed || _isAnswerDue) && !_isUnasked)
        {
            Press();
        }
    }

    /// <summary>Some offers stand only for a moment, so that an answer to a page that is still opening must not be lost.</summary>
    private void Press()
    {
        var age = World.Clock.UnscaledTime - _pageStart;
        _isAnswerDue = !Focus.Widget.IsAlive() && (_isAnswerDue || age > Surprise) && age < EnteringTime;
        // A hint may stop the game just as he presses something else.
        if (!Focus.Widget.IsAlive() || !_isInMenu && World.Clock.UnscaledTime < _playTime + Surprise)
            return;
        // Nor does anybody leave a page that he has not seen: he pressed what hung over its door. Where that is the answer, as with coins to take, it only waits.
        if (age < Glance && IsOnWayBack)
        {
            _isAnswerDue = age > Surprise && Focus.Widget == Focus.Find(FocusRole.Main);
            return;
        }
        _isPressing = true;
        Focus.Press();
    }

    /// <summary>The first key only shows the frame, but takes what waits to be taken, such as a reward. In play that is all it does.</summary>
    private void Appear()
    {
        _keys.WaitForRest();
        var isShown = HasKeys && _keys.AreInUse;
        if (isShown)
            Focus.Follow(_page);
        if (!_keys.IsPressed || _isUnasked)
            return;
        // A list has a main button in each line. The frame may stand on another than the first, such as the one a mission asks for.
        _isPressing |= isShown && Focus.PressHere(FocusRole.Main) || Focus.Press(FocusRole.Main) || isShown && PressGround();
        if (_isPressing && !HasKeys)
            (_pressTime, _pressed) = (World.Clock.Time, Focus.Widget);
        _isWavingOn = !_isPressing && !HasKeys;
    }

    /// <summary>A page that has brought no widgets, such as a story, waits for any key. No frame could show that first.</summary>
    private bool PressGround()
    {
        if (!Focus.IsGround || World.Clock.UnscaledTime < _pageStart + EnteringTime)
            return false;
        Focus.Press();
        return true;
    }

    private sealed class Holder
    {
        public FocusFrame? Frame { get; set; }

        /// <summary>They outlast the frame, which goes with its scene: the player has the same thing in his hands in the next.</summary>
        public FocusKeys? Keys { get; set; }
    }
}
