using System.Numerics;

namespace Tidemark.Game;

/// <summary>A speech bubble on the HUD over somebody or something in the level. Its text appears letter by letter.</summary>
public sealed class Message : FactoryProduct
{
    private const float ShowTime = 0.15f;
    private const float LetterTime = 0.012f;            // seconds for each letter
    private const int FirstLetters = 4;                 // the bubble appears with so many letters, as an empty one would look odd

    private const float WidestLine = 480;
    private const float TipRoom = 62;                   // units; the tip stays at least this far from the left and right end of the bubble
    private const float Rim = 14;                       // units between the bubble and the edge of the window
    private const float MostSunk = 30;                  // units; if the window's upper edge pushes the bubble down further than this, it moves beside the speaker
    private const float HeroWidth = 0.6f;               // metres to either side of the hero's middle
    private const float HeroHeight = 1.9f;              // metres
    private const float HudStep = 60;                   // units
    private const int MostHudSteps = 8;

    [Authored] private Text _message = null!;
    [Authored] private LayoutItem _room = null!;        // decides how wide the lines of the text are
    [Authored] private Box _tip = null!;

    private readonly AirPlace _air = new(AirRank.Speech);

    private Group _group = null!;
    private Transform? _anchor;
    private bool _isOfHero;
    private bool _isCovered;
    private bool _isElsewhere;                          // the camera shows another place
    private Vector2 _bubblePosition;
    private string _messageText = "";
    private Routine? _writing;

    /// <summary>Whether the bubble is still appearing, or its text is not complete yet.</summary>
    public bool AnimationInProgress { get; private set; }

    /// <summary>Seconds for which the player has seen the whole text. The Space key adds the whole reading time.</summary>
    public float SeenTime { get; private set; }

    /// <summary>Seconds that even a slow reader needs for the text.</summary>
    public float ReadingTime { get; private set; }

    /// <param name="anchor">The speaker over whom the bubble stands; without one it stays where it is.</param>
    /// <param name="key">The text key.</param>
    public static Message Create(Transform? anchor, string key)
    {
        var message = MessageFactory.Instance.Create();
        (message._anchor, message._isOfHero) = (anchor, anchor?.GetComponentInParent<PlayerCharacter>() is not null);
        message._messageText = LocalizationService.Instance.GetLocalizedString(key);
        message.Show();
        return message;
    }

    public void HideAndDestroy() => Hide(Destroy);

    /// <summary>Shows the whole text at once.</summary>
    public void CompleteAnimation()
    {
        if (AnimationInProgress)
        {
            World.Tweens.Kill(this, complete: true);
            _writing?.Stop();
            ShowText(true);
            _message.Value = _messageText;
            AnimationInProgress = false;
        }
        _writing = null;
    }

    protected override void OnCreated() => _group = GetComponent<Group>()!;
    protected override void OnEnabled() => Airspace.Current.Add(_air);

    protected override void OnDisabled()
    {
        _isCovered = _isElsewhere = false;
        Airspace.Current.Remove(_air);
    }

    protected override void OnLateUpdate()
    {
        // The letters still to come have the colour of the bubble. While the bubble fades in, they would be seen, so all text is hidden.
        if (AnimationInProgress)
            ShowText(_group.Alpha >= 1);
        Follow();
        if (!_isCovered)
            _air.Follow(_group.GetComponent<Box>()!);
        _isCovered = Airspace.Current.HasHeadline(_air.Room) || Airspace.Current.HasWindow(_air.Room);
        _air.IsTaken = !_isCovered;
        if (!AnimationInProgress && !_isCovered && !_isElsewhere && Eye.IsFree(Attention.Screen))
            SeenTime += FocusFrame.IsWavingOn ? ReadingTime : World.Clock.UnscaledDeltaTime;
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Show()
    {
        World.Tweens.Kill(this);
        _writing?.Stop();
        AnimationInProgress = true;
        Follow();
        (_group.Transform.LocalScale, _group.Alpha) = (Vector3.Zero, 0);
        var text = new TypedText(_messageText);
        (SeenTime, ReadingTime) = (0, text.ReadingTime);
        _message.Value = text.Show(FirstLetters);
        // A long text takes several lines of about the same length.
        var width = _message.Measure(_messageText).X;
        _room.Preferred = new Vector2(width > WidestLine ? width / MathF.Ceiling(width / WidestLine) + _message.Size : -1, -1);
        Begin().AppendInterval(ShowTime).AppendPop(_group, 1, ShowTime, Ease.OutBack)
            .AppendCallback(() => _writing = StartRoutine(Write(text)));
    }

    private void Hide(Action completed)
    {
        World.Tweens.Kill(this);
        _writing?.Stop();
        Begin().AppendPop(_group, 0, ShowTime, Ease.InBack).AppendCallback(() =>
        {
            _message.Value = new TypedText(_messageText).Show(0);
            AnimationInProgress = false;
            completed();
        });
    }

    private IEnumerator<Wait> Write(TypedText text)
    {
        for (var letters = FirstLetters + 1; letters <= text.Length; letters++)
        {
            _message.Value = text.Show(letters);
            yield return Wait.UnscaledSeconds(LetterTime);
        }
        CompleteAnimation();
    }

    private void ShowText(bool isShown) => _message.Color = _message.Color.WithAlpha(isShown ? 1 : 0);

    private void Follow()
    {
        if (!_anchor.IsAlive() || Transform.Parent?.GetComponent<Box>() is not { } parent
            || !Helpers.WorldToScreenPoint(_anchor.Position, parent, out var point))
        {
            return;
        }
        var (speaker, bubble) = (point.X, _group.GetComponent<Box>()!.Rect);
        point.X += FindWayPastHero(point, bubble, parent);
        var height = point.Y;
        // The bubble stays in the picture, so that the player can read it while the hero walks on.
        point = Vector2.Clamp(point, parent.Rect.Min - bubble.Min + new Vector2(Rim), parent.Rect.Max - bubble.Max - new Vector2(Rim));
        // At the upper edge the bubble would hide the speaker, and stands beside him instead.
        if (height - point.Y > MostSunk)
            point.X += MathF.Sign(parent.Rect.Center.X - speaker) * (bubble.Width + TipRoom) / 2;
        point.X += FindWayPastHud(point, bubble, parent);
        var reach = Math.Max(0, bubble.Width / 2 - TipRoom);
        _tip.Position = _tip.Position with { X = Math.Clamp(speaker - point.X, -reach, reach) };
        // To hide, the bubble moves out of the picture.
        _isElsewhere = GameplayCamera.Instance is { IsAway: true } camera && !camera.IsInPicture(_anchor.Position);
        if (_isCovered || _isElsewhere)
            point.X += 2 * parent.Rect.Width;
        if (point == _bubblePosition)
            return;
        _bubblePosition = point;
        Transform.LocalPosition = new Vector3(point, 0);
    }

    /// <summary>How far the bubble moves towards the middle to cover nothing of the HUD; 0 if that does not help.</summary>
    private static float FindWayPastHud(Vector2 point, Rect bubble, Box parent)
    {
        var canvas = parent.GetComponentInParent<Canvas>(includeInactive: true)!;
        var inward = MathF.Sign(parent.Rect.Center.X - point.X) * HudStep;
        for (var step = 0; step <= MostHudSteps; step++)
        {
            var place = point + new Vector2(step * inward, 0);
            if (!HudPatch.AnyCovers(new Rect(Seen(place + bubble.Min), Seen(place + bubble.Max))))
                return step * inward;
        }
        return 0;

        Vector2 Seen(Vector2 corner) => canvas.GetScreenPoint(parent.Transform.TransformPoint(new Vector3(corner, 0)));
    }

    /// <summary>How far the bubble moves aside so as not to hide the hero.</summary>
    private float FindWayPastHero(Vector2 point, Rect bubble, Box parent)
    {
        if (Location.Instance?.PlayerCharacter is not { } hero || _isOfHero
            || !Helpers.WorldToScreenPoint(hero.Transform.Position - HeroWidth * Vector3.UnitX, parent, out var least)
            || !Helpers.WorldToScreenPoint(hero.Transform.Position + new Vector3(HeroWidth, HeroHeight, 0), parent, out var most)
            || point.Y + bubble.Min.Y > most.Y || point.Y + bubble.Max.Y < least.Y)
        {
            return 0;
        }
        var reach = Math.Max(0, bubble.Width / 2 - TipRoom);
        return point.X > (least.X + most.X) / 2
            ? Math.Clamp(most.X - point.X - bubble.Min.X, 0, reach)
            : -Math.Clamp(point.X + bubble.Max.X - least.X, 0, reach);
    }

    private Sequence Begin()
    {
        var sequence = World.Tweens.Sequence();
        sequence.SetId(this).SetUnscaled();
        return sequence;
    }
}
