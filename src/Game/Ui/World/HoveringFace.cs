using System.Numerics;

namespace Tidemark.Game;

/// <summary>The face of a button or sign that hovers over a place of the level. It keeps off the hero and off speech, and hides while the player looks at something more important.</summary>
/// <param name="owner">The component to which all tweens belong.</param>
/// <param name="lift">Metres over the place.</param>
/// <param name="givesWay">Whether the button or sign also waits while the hero fights or works.</param>
/// <param name="isPressed">Whether this is an offer that can be pressed, not just a sign. An offer does not cover a fight.</param>
/// <param name="isRefuge">Whether the offer leads out of a fight, and may cover it.</param>
internal sealed class HoveringFace(Component owner, Group group, float lift = 0, bool givesWay = false, bool isPressed = true, bool isRefuge = false)
{
    private const float ShowTime = 0.15f;           // seconds

    private readonly AirPlace _air = new(AirRank.Card);     // the button's room; not passed to Airspace.Add, so that prices need not give way to it. What has to give way asks Airspace.HasButton

    private Headroom _headroom;
    private Sideroom _sideroom;
    private Transform? _anchor;
    private bool _isWanted;
    private bool _isAside;

    public bool IsSeen => _isWanted && !_isAside;

    /// <summary>Whether no other hovering button or sign is nearer to the hero.</summary>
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
        // A button that is going can't be tapped.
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

    // The button also waits while the camera shows another place: it would be carried across the card of the next task just when the player reads it.
    private bool MustWait => Eye.IsOn(Attention.Camera) || Airspace.Current.HasHeadline(_air.Room) || Airspace.Current.HasWindow(_air.Room)
        || (_sideroom.IsBlocked && Airspace.Current.HasSpeech(_air.Room))
        || (givesWay && Doings.Current.Business is Business.Fight or Business.Work)
        || (!isRefuge && IsInTheWay);

    /// <summary>Whether the player looks at something great, or an offer would cover a fight.</summary>
    private bool IsInTheWay => !Eye.IsFree(MomentRank.Land, Attention.Headline) || isPressed && Eye.IsOn(Attention.Fight);

    private void StandAside()
    {
        Hide(null);
        (_isWanted, _isAside) = (true, true);
    }
}
