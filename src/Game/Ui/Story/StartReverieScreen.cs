using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Tells a piece of the story as a chat over the blurred game. After each bubble the story waits for a tap.</summary>
public sealed partial class StartReverieScreen : UIScreen<StartReverieScreen, StartReverieScreen.Parameters>
{
    private const float OpeningTime = 0.8f;
    private const float LastTime = 0.2f;
    private const float ClosingDelay = 0.6f;
    private const float FadeTime = 0.5f;

    [Authored] private Group _canvasBack = null!;
    [Authored] private BluredBackgroundImage _background = null!;
    [Authored] private ChatLog _chatLog = null!;
    [Authored] private LoomButton _button = null!;              // covers the whole screen
    [Authored] private SceneObject _princess = null!;
    [Authored] private SceneObject _king = null!;

    public sealed record Parameters(IReadOnlyList<Message> Messages);

    /// <summary>What one of the speakers says.</summary>
    public sealed class Message(string key, Sprite? icon, ChatMessage.Orientation orientation)
    {
        public string Text { get; } = LocalizationService.Instance.GetLocalizedString(key);
        public Sprite? Icon { get; } = icon;
        public ChatMessage.Orientation Orientation { get; } = orientation;

        /// <summary>Whether the king of the lamps speaks. He then stands in the place of the princess.</summary>
        public bool IsKings { get; init; }
    }

    /// <summary>Whether the player has tapped for the next bubble.</summary>
    public bool GoNext { get; private set; }

    public void Next() => GoNext = true;

    // Does not call the base, since a story opens in silence; so the input is switched on here.
    protected override void OnLoaded(Parameters parameters)
    {
        _button.OnClick += Next;
        HudManager.Instance.EnableTransitShadow(false);
        // The player first sees the level for a moment.
        _canvasBack.Alpha = 0;
        World.Tweens.Sequence().AppendInterval(OpeningTime).Append(_canvasBack.FadeTo(1, FadeTime)).SetTarget(this).SetUnscaled();
        _background.Camera = World.Find<IGameplayCamera>()?.Camera;
        ShowSpeaker(parameters.Messages[0]);
        StartRoutine(Tell(parameters.Messages));
        GameHudManager.canShowExit = false;
        AD.CloseHutui();
        this.DelayedFrames(AD.CloseHutui, 1);
        SetInputActive(true);
    }

    protected override void Close(object? result)
    {
        World.Tweens.Sequence().AppendInterval(ClosingDelay)
            // The HUD comes into sight behind the fading picture, and can be clicked from then on.
            .AppendCallback(() => _button.SceneObject.SetActive(false))
            .Append(_canvasBack.FadeTo(0, FadeTime))
            .AppendCallback(() =>
            {
                HudManager.Instance.EnableTransitShadow(true);
                base.Close(result);
            })
            .SetTarget(this).SetUnscaled();
    }

    // While the blurred picture covers the level, the camera need not draw the level.
    protected override void OnLateUpdate()
    {
        if (_background.Camera is { } camera && camera.IsAlive())
            camera.Enabled = !_background.IsShown || _canvasBack.Alpha < 1;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_background.Camera is { } camera && camera.IsAlive())
            camera.Enabled = true;
        // If several stories were due, all are open, one behind the other. Escape stays off until the last has gone.
        GameHudManager.canShowExit = UIScreenLayout.FindScreen<StartReverieScreen>() is null;
    }

    // The hero always stands at the left.
    private void ShowSpeaker(Message message)
    {
        if (message.Orientation != ChatMessage.Orientation.Right)
            return;
        _princess.SetActive(!message.IsKings);
        _king.SetActive(message.IsKings);
    }

    private IEnumerator<Wait> Tell(IReadOnlyList<Message> messages)
    {
        yield return Wait.UnscaledSeconds(OpeningTime);
        _background.UpdateImage();
        // A click before the first bubble must not skip it.
        GoNext = false;
        foreach (var message in messages)
        {
            ShowSpeaker(message);
            _chatLog.PostMessage(message.Text, message.Icon, message.Orientation, animate: true);
            yield return Wait.Until(() => GoNext);
            GoNext = false;
        }
        yield return Wait.UnscaledSeconds(LastTime);
        Close(null);
    }
}
