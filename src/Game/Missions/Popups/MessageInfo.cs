using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small popup over the hero or a place. It explains something, such as what the hero lacks.</summary>
public sealed class MessageInfo : TypedFactoryProduct<MessageInfoType>
{
    public const float ShowTime = 0.15f;

    private const float Retreat = 0.1f;                 // a popup that covers the HUD moves towards the middle of the screen, by this part of the way at a time

    private static readonly Vector3 HandOffset = new(30, -30, 0);

    [Authored] private Text? _text;
    [Authored] private Image? _icon;
    [Authored] private LoomButton? _button;
    [Authored] private Image? _stay;                    // the bar that shows MessageInfoData.Progress

    private readonly AirPlace _air = new(AirRank.Tip);

    private Group _group = null!;
    private Transform? _anchor;
    private FocusCameraInfoAction? _focusCameraInfoAction;
    private Func<float>? _progress;
    private bool _isLeaving;
    private Vector2 _place;
    private float _readingTime;                         // seconds that even a slow reader needs for the text

    /// <summary>Whether the popup is hidden for now.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Seconds for which the player has seen the popup.</summary>
    public float SeenTime { get; private set; }

    /// <summary>Whether the player has had the time to read the popup.</summary>
    public bool IsRead => SeenTime >= _readingTime;

    /// <param name="anchor">The place over which the popup hovers; null for the head of the hero.</param>
    public static MessageInfo Create(MessageInfoType type, Transform? anchor, MessageInfoData data)
    {
        var message = (MessageInfo)MessageInfoFactory.Instance.Create(type);
        message.Initialize(anchor, data);
        (message.SeenTime, message._readingTime) = (0, new TypedText(message._text?.Value ?? "").ReadingTime);
        return message;
    }

    public void HideAndDestroy() => Hide(Destroy);

    /// <summary>May let a hand point at the button, to show a new player what to press.</summary>
    public void ShowTipTutorial()
    {
        if (GameSaveData.Current.IsResourceTipTutorialWasShown || FocusFrame.IsKeyboardInUse || _button is not { IsInteractable: true } || TutorialController.Instance is not { } pointers)
            return;
        pointers.HideAll();
        pointers.ClickTutorial.ShowBindedToUiObject(_button.Transform, HandOffset, 0);
    }

    protected override void OnCreated()
    {
        _group = GetComponent<Group>()!;
        _button?.OnClick += MessageClick;
    }

    protected override void OnEnabled() => Airspace.Current.Add(_air);

    protected override void OnDisabled() => Airspace.Current.Remove(_air);

    protected override void OnLateUpdate()
    {
        var hasWaited = IsWaiting;
        if (!hasWaited && !World.Clock.IsPaused)
            SeenTime += World.Clock.DeltaTime;
        Follow();
        if (hasWaited && !IsWaiting && !_isLeaving)
            Show();
        _air.IsTaken = !IsWaiting;
        if (_progress is not null)
            _stay?.Amount = Math.Min(_progress(), 1);
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private static string Compose(MessageInfoData data)
    {
        var (name, description) = (GetText(data.NameKey), GetText(data.DescriptionKey));
        var text = $"{name}{(name.Length > 0 && description.Length > 0 ? "\n" : "")}<b>{description}</b>";
        return data.Formatter?.Invoke(CultureInfo.CurrentCulture, text) ?? text;
    }

    private static string GetText(string key) => string.IsNullOrWhiteSpace(key) ? "" : LocalizationService.Instance.GetLocalizedString(key);

    private void Initialize(Transform? anchor, MessageInfoData data)
    {
        _anchor = anchor ?? Location.Instance?.PlayerCharacter?.MessageAnchor;
        (_focusCameraInfoAction, _progress) = (data.FocusCameraInfoAction, data.Progress);
        (_isLeaving, IsWaiting) = (false, true);
        _icon?.SceneObject.SetActive(data.Icon is not null);
        _icon?.Sprite = data.Icon;
        _icon?.Transform.LocalScale = new Vector3(data.IconScale);
        _text?.Value = Compose(data);
        _stay?.Transform.Parent!.SceneObject.SetActive(_progress is not null);
        Show();
    }

    private void Show()
    {
        World.Tweens.Kill(this);
        TutorialController.Instance?.HideAll();
        _button?.IsInteractable = false;
        Follow();
        _group.Transform.LocalScale = Vector3.Zero;
        _group.Alpha = 0;
        World.Tweens.Sequence()
            .AppendInterval(ShowTime)
            .AppendPop(_group, 1, ShowTime, Ease.OutBack)
            .AppendCallback(() =>
            {
                _button?.IsInteractable = true;
                ShowTipTutorial();
            })
            .SetId(this);
    }

    private void Hide(Action completed)
    {
        World.Tweens.Kill(this);
        TutorialController.Instance?.HideAll();
        _button?.IsInteractable = false;
        _isLeaving = true;
        var sequence = World.Tweens.Sequence()
            .AppendPop(_group, 0, ShowTime, Ease.InBack)
            .AppendCallback(completed);
        sequence.SetUnscaled().SetId(this);
    }

    private void Follow()
    {
        if (Transform.Parent?.GetComponent<Box>() is not { } screen)
            return;
        if (_anchor.IsAlive() && Helpers.WorldToScreenPoint(_anchor.Position, screen, out var place))
            _place = FindPlace(place, screen);
        IsWaiting = MustWait();
        Transform.LocalPosition = new Vector3(IsWaiting ? new Vector2(World.Platform.Window.Size.X * 2, 0) : _place, 0);
    }

    /// <summary>A place near the wanted one where the popup covers nothing of the HUD, if there is one.</summary>
    private Vector2 FindPlace(Vector2 wanted, Box screen)
    {
        var (own, canvas) = (_group.GetComponent<Box>()!.Rect, screen.GetComponentInParent<Canvas>()!);
        var nearest = Vector2.Clamp(wanted, screen.Rect.Min - own.Min, Vector2.Max(screen.Rect.Min - own.Min, screen.Rect.Max - own.Max));
        var place = nearest;
        for (var retreat = Retreat; ; retreat += Retreat)
        {
            _air.Room = new Rect(Seen(place + own.Min), Seen(place + own.Max));
            if (retreat > 1 || !HudPatch.AnyCovers(_air.Room))
                return place;
            place = Vector2.Lerp(nearest, screen.Rect.Center, retreat);
        }

        Vector2 Seen(Vector2 corner) => canvas.GetScreenPoint(screen.Transform.TransformPoint(new Vector3(corner, 0)));
    }

    /// <summary>Whether the popup waits outside the picture, as it has no room or the player looks at something else.</summary>
    private bool MustWait() =>
        !Eye.IsFree(MomentRank.Built, Attention.Fight | Attention.Camera | Attention.Talk) || IsWaiting && (World.Clock.IsPaused || Eye.IsOn(Attention.Headline | Attention.Flight))
        || !Airspace.Current.HasRoom(_air, besideHero: true) || Airspace.Current.HasButton(_air.Room);

    private void MessageClick()
    {
        if (_focusCameraInfoAction is not { IsDestroyed: false, IsActive: false } action)
            return;
        TutorialController.Instance?.HideAll();
        GameSaveData.Current.IsResourceTipTutorialWasShown = true;
        action.Execute(null, null);
    }
}
