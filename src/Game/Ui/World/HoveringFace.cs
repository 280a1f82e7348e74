using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows a button or sign over a place of the level, and hides it while the player looks at something more important.</summary>
/// <param name="owner">The component to which all tweens belong.</param>
/// <param name="lift">Metres over the place.</param>
/// <param name="givesWay">Whether the button or sign hides while the hero works or fights.</param>
/// <param name="isPressed">Whether the button can be pressed, and is not only to be read.</param>
/// <param name="isRefuge">Whether the button lets the hero escape from a fight.</param>
internal sealed class HoveringFace(Component owner, Group group, float lift = 0, bool givesWay = false, bool isPressed = true, bool isRefuge = false)
{
    private const float ShowTime = 0.15f;           // seconds

    private readonly AirPlace _air = new(AirRank.Card);     // where the button is on the screen

    private Headroom _headroom;
    private Sideroom _sideroom;
    private Transform? _anchor;
    private bool _isWanted;
    private bool _isAside;

    public bool IsSeen => _isWanted && !_isAside;

    /// <summary>Whether this is the button nearest to the hero, which the player most likely means.</summary>
    public bool IsNearest => Airspace.Current.IsNearest(_air);

    /// <inheritdoc cref="HoveringButton.Hover"/>
    public void Hover(Transform? anchor)
    {
        _anchor = anchor;
        if (!group.SceneObject.TryGetComponent<WayThrough>(out _))
            group.SceneObject.AddComponent<WayThrough>();
        Show();
    }

    public void Show()
    {
        (_isWanted, _isAside) = (true, MustWait);
        owner.World.Tweens.Kill(owner);
        (group.Alpha, group.IsInteractable, group.Transform.LocalScale) = (0, true, Vector3.Zero);
        Follow();
        if (!_isAside)
            owner.World.Tweens.Sequence().AppendInterval(ShowTime).AppendPop(group, 1, ShowTime, Ease.OutBack).SetId(owner);
    }

    public void Hide(Action? callback)
    {
        _isWanted = group.IsInteractable = false;
        owner.World.Tweens.Kill(owner);
        var sequence = owner.World.Tweens.Sequence().AppendPop(group, 0, ShowTime, Ease.InBack);
        sequence.SetId(owner).SetUnscaled();
        if (callback is not null)
            sequence.AppendCallback(callback);
    }

    public void Follow()
    {
        if (_isWanted && _isAside != MustWait)
        {
            if (_isAside)
                Show();
            else
                StandAside();
        }
        var box = group.GetComponent<Box>()!;
        if (_anchor.IsAlive() && owner.Transform.Parent?.GetComponent<Box>() is { } screen && Helpers.WorldToScreenPoint(_anchor.Position + Vector3.UnitY * lift, screen, out var place))
        {
            place = _headroom.Find(place, box.Rect, screen, isSeen: group.Alpha > 0);
            owner.Transform.LocalPosition = new Vector3(_sideroom.Find(place, box.Rect, screen, _air, isSeen: group.Alpha > 0), 0);
        }
        if (!_isWanted || _isAside)
            return;
        _air.Follow(box);
        Airspace.Current.NoteButton(_air, (_anchor ?? owner.Transform).Position, isPressed);
    }

    // While the camera shows another place, the button would slide across the task card.
    private bool MustWait => Eye.IsOn(Attention.Camera) || Airspace.Current.HasHeadline(_air.Room) || Airspace.Current.HasWindow(_air.Room)
        || (_sideroom.IsBlocked && Airspace.Current.HasSpeech(_air.Room))
        || (givesWay && Doings.Current.Business is Business.Fight or Business.Work)
        || (!isRefuge && IsInTheWay);

    /// <summary>Whether the button would distract the player from a celebration, a headline or a fight.</summary>
    private bool IsInTheWay => !Eye.IsFree(MomentRank.Land, Attention.Headline) || isPressed && Eye.IsOn(Attention.Fight);

    private void StandAside()
    {
        Hide(null);
        (_isWanted, _isAside) = (true, true);
    }
}
