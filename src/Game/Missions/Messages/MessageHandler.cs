using System.Numerics;

namespace Tidemark.Game;

/// <summary>A text that somebody or something on the island can say.</summary>
public sealed class MessageHandler : Component
{
    private const float Glance = 0.6f;                      // the share of the reading time that it also stays for who moves on
    private const float Pause = 2;                          // times the reading time that it stays for who remains with what it is about
    private const float LookAway = 3.3f;                    // seconds that the camera stays with who speaks elsewhere
    private const float Earshot = 14;                       // metres
    private const float Edge = 0.1f;                        // the share of the window in which a speaker is hardly seen
    private const float Leaning = 0.4f;                     // the share of the way to him
    private const float LookTime = 0.1f;                    // seconds, like the next
    private const float Patience = 6;

    [Authored(Names = typeof(TextNames))] private string _text = "";
    [Authored] private Transform? _anchor;                  // over the hero's head without one
    [Authored] private bool _isTaskOwner;
    [Authored] private MessageHandler? _answer;

    // Such as the giant, for who comes back another day, or a foe who has fallen already.
    private bool HasLeft => _anchor is not null && !(_anchor.IsAlive() && _anchor.SceneObject.IsActiveInHierarchy);

    /// <summary>The text key.</summary>
    public string Text { get => _text; set => _text = value; }

    public Transform? Anchor { get => _anchor; set => _anchor = value; }

    /// <summary>Only its mission lets it speak.</summary>
    public bool IsTaskOwner { get => _isTaskOwner; set => _isTaskOwner = value; }

    /// <summary>Who speaks next, if the hero has not walked away from him.</summary>
    public MessageHandler? Answer { get => _answer; set => _answer = value; }

    /// <summary>Says it until the player moves on or has read it. It begins when he sees the island, and who speaks.</summary>
    /// <param name="callback">Called then; never without a text.</param>
    /// <param name="isThere">Whether he is still with what it is about.</param>
    public void ShowMassage(Action? callback = null, Func<bool>? isThere = null)
    {
        if (_text.Length == 0 || LocalizationService.Instance is not { IsReady: true })
            return;
        WhenSeen(() => Say(callback, isThere), Patience);
    }

    private static bool IsNear(MessageHandler speaker) =>
        !speaker._anchor.IsAlive() || Location.Instance?.PlayerCharacter is not { } hero || Vector3.Distance(speaker._anchor.Position, hero.Transform.Position) < Earshot;

    /// <param name="patience">Seconds of play after which it is said in any case, as a reward may wait for it.</param>
    private void WhenSeen(Action speak, float patience)
    {
        if (patience <= 0 || Eye.IsFree(Attention.Screen) && IsSpeakerSeen())
        {
            speak();
            return;
        }
        if (Eye.IsFree(Attention.Screen) && GameSession.Instance is not { IsRunning: false })
            patience -= LookTime;
        World.Tweens.Sequence().AppendInterval(LookTime).AppendCallback(() =>
        {
            // He may have sailed away meanwhile; what was to be said here is not said there.
            if (this.IsAlive())
                WhenSeen(speak, patience);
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
            if (message.IsAlive() && message.SeenTime < message.ReadingTime * (isThere?.Invoke() == true ? Pause : hasMoved ? Glance : 1))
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

    /// <summary>
    /// Who stands at the edge of the picture comes into it while he speaks, or nobody knows who it was. With foes about, the camera
    /// leans to nobody but one of them.
    /// </summary>
    private void ShowSpeaker(float seconds)
    {
        if (_anchor.IsAlive() && IsNear(this) && !Joystick.IsBusy && (Eye.IsFree(Attention.Danger) || _anchor.GetComponentInParent<Enemy>() is not null)
            && GameplayCamera.Instance is { IsAway: false, IsLeaning: false } camera && !camera.IsInPicture(_anchor.Position, Edge))
        {
            camera.Lean(_anchor.Position, Leaning, draw: 0, inTime: 0.5f, seconds, outTime: 0.8f);
        }
    }

    private void GoOn(Action? callback)
    {
        if (_answer.IsAlive() && IsNear(_answer))
            _answer.ShowMassage(callback);
        else
            callback?.Invoke();
    }
}
