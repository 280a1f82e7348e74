using System.Numerics;

namespace Tidemark.Game;

/// <summary>A text that somebody or something in the level can say.</summary>
public sealed class MessageHandler : Component
{
    private const float MovedFactor = 0.6f;                 // the text stays for this share of its reading time if the player walks on
    private const float ThereFactor = 2;                    // the text stays this many times as long while the player is beside the thing that it is about
    private const float LookAway = 3.3f;                    // seconds for which the camera shows a speaker who is elsewhere
    private const float Earshot = 14;                       // metres
    private const float Edge = 0.1f;                        // share of the window along each side, in which a speaker is hardly noticed
    private const float Leaning = 0.4f;                     // share of the way to the speaker by which the camera leans
    private const float LookTime = 0.1f;                    // seconds between two checks
    private const float Patience = 6;                       // seconds to wait until the speaker is seen

    [Authored(Names = typeof(TextNames))] private string _text = "";
    [Authored] private Transform? _anchor;                  // the speaker; without one it is the hero
    [Authored] private bool _isTaskOwner;
    [Authored] private MessageHandler? _answer;

    // Whether the speaker is gone, for example a beaten enemy.
    private bool HasLeft => _anchor is not null && !(_anchor.IsAlive() && _anchor.SceneObject.IsActiveInHierarchy);

    /// <summary>The text key.</summary>
    public string Text { get => _text; set => _text = value; }

    public Transform? Anchor { get => _anchor; set => _anchor = value; }

    /// <summary>Whether a mission decides when the text is said.</summary>
    public bool IsTaskOwner { get => _isTaskOwner; set => _isTaskOwner = value; }

    /// <summary>What is said next, if the hero is near the next speaker.</summary>
    public MessageHandler? Answer { get => _answer; set => _answer = value; }

    /// <summary>Waits until the player can read the text, and says it.</summary>
    /// <param name="callback">Called after the text and its answers; never if there is no text, or if the player leaves the level before it is said.</param>
    /// <param name="isThere">Whether the player still stands beside the thing that the text is about.</param>
    /// <param name="begun">Called when the waiting is over, just before the text appears.</param>
    public void ShowMassage(Action? callback = null, Func<bool>? isThere = null, Action? begun = null) =>
        Speak(static () => Eye.IsFree(MomentRank.Claim, Attention.Screen | Attention.Words), callback, isThere, begun);

    private static bool IsNear(MessageHandler speaker) =>
        !speaker._anchor.IsAlive() || Location.Instance?.PlayerCharacter is not { } hero || Vector3.Distance(speaker._anchor.Position, hero.Transform.Position) < Earshot;

    private void Speak(Func<bool> isFree, Action? callback, Func<bool>? isThere = null, Action? begun = null)
    {
        if (_text.Length == 0 || LocalizationService.Instance is not { IsReady: true })
            return;
        WhenSeen(isFree, () =>
        {
            begun?.Invoke();
            Say(callback, isThere);
        }, Patience);
    }

    /// <param name="isFree">Whether nothing keeps the player from reading the text.</param>
    /// <param name="patience">How many seconds the text waits for its speaker to be in the picture. After that, the text is said anyway, as a reward may have to wait for it.</param>
    private void WhenSeen(Func<bool> isFree, Action speak, float patience)
    {
        if (isFree())
        {
            if (patience <= 0 || IsSpeakerSeen())
            {
                speak();
                return;
            }
            if (GameSession.Instance is not { IsRunning: false })
                patience -= LookTime;
        }
        World.Tweens.Sequence().AppendInterval(LookTime).AppendCallback(() =>
        {
            // If the player has left the level meanwhile, the text is not shown in the next one.
            if (this.IsAlive())
                WhenSeen(isFree, speak, patience);
        }).SetUnscaled();
    }

    private bool IsSpeakerSeen()
    {
        if (GameplayCamera.Instance is not { } camera || (_anchor.IsAlive() ? _anchor : Location.Instance?.PlayerCharacter?.Transform) is not { } speaker)
            return true;
        if (camera.IsAway)
            return camera.IsInPicture(speaker.Position);
        if (HasLeft || IsNear(this))
            return true;
        if (!Joystick.IsBusy)
            camera.FocusTarget(camera, speaker, 0, LookAway);
        return false;
    }

    private void Say(Action? callback, Func<bool>? isThere)
    {
        if (HasLeft)
        {
            GoOn(callback);
            return;
        }
        var (world, stick) = (World, Joystick.Instance);
        var message = Message.Create(_anchor ?? Location.Instance?.PlayerCharacter?.MessageAnchor, _text);
        ShowSpeaker(message.ReadingTime);
        var hasMoved = false;
        stick?.Moved += OnMoved;
        Watch();

        void OnMoved() => hasMoved = true;

        void Watch()
        {
            if (message.IsAlive() && message.SeenTime < message.ReadingTime * (isThere?.Invoke() == true ? ThereFactor : hasMoved ? MovedFactor : 1))
            {
                world.Tweens.Sequence().AppendInterval(LookTime).AppendCallback(Watch).SetUnscaled();
                return;
            }
            stick?.Moved -= OnMoved;
            if (message.IsAlive())
                message.HideAndDestroy();
            GoOn(callback);
        }
    }

    /// <summary>Lets the camera lean to a speaker at the edge of the picture, or the player would not know who speaks.</summary>
    private void ShowSpeaker(float seconds)
    {
        if (_anchor.IsAlive() && IsNear(this) && !Joystick.IsBusy && (Eye.IsFree(Attention.Danger) || _anchor.GetComponentInParent<Enemy>() is not null)
            && GameplayCamera.Instance is { IsAway: false, IsLeaning: false } camera && !camera.IsInPicture(_anchor.Position, Edge))
        {
            camera.Lean(_anchor.Position, Leaning, draw: 0, inTime: 0.5f, seconds, outTime: 0.8f);
        }
    }

    // An answer comes at once: nobody else may speak in between.
    private void GoOn(Action? callback)
    {
        if (_answer.IsAlive() && IsNear(_answer))
            _answer.Speak(static () => Eye.IsFree(Attention.Screen), callback);
        else
            callback?.Invoke();
    }
}
