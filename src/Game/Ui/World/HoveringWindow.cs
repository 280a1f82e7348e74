using System.Numerics;

namespace Tidemark.Game;

/// <summary>A popup over a place of the level, which stays wholly inside the window.</summary>
public abstract class HoveringWindow : HoveringPopup
{
    private const float WindowEdge = 30;                    // units between the popup and the edges of the window
    private const float Aside = 90;                         // units from the place to a popup beside it

    [Authored] private Box _rectTransform = null!;
    [Authored] private Box _tail = null!;

    private Headroom _headroom;
    private Transform? _anchor;
    private Vector2 _tailPlace;                             // where the tail hangs below the popup

    protected void ShowOver(Transform? anchor)
    {
        _anchor = anchor;
        if (_tailPlace == default)
            _tailPlace = _tail.Position;
        World.Ui.Layout(_rectTransform);
        Show();
        Follow();
    }

    protected override void OnLateUpdate()
    {
        Follow();
        base.OnLateUpdate();
    }

    /// <summary>Keeps the popup over its place. If there is no room, the popup goes aside, and its tail points at the place.</summary>
    private void Follow()
    {
        if (!_anchor.IsAlive() || Transform.Parent?.GetComponent<Box>() is not { } window || !Helpers.WorldToScreenPoint(_anchor.Position, window, out var place))
            return;
        var (room, own) = (window.Rect, _rectTransform.Rect);
        var lowest = room.Min - own.Min + new Vector2(WindowEdge);
        var highest = Vector2.Max(lowest, room.Max - own.Max - new Vector2(WindowEdge));
        var free = _headroom.Find(place, own, window, isSeen: Group.Alpha > 0);
        var held = Vector2.Clamp(free, lowest, highest);
        var side = free.Y - held.Y > WindowEdge ? FindSide(place.X, lowest.X, highest.X) : 0;
        var tail = new Vector2(Math.Clamp(place.X - held.X, own.Min.X + 2 * WindowEdge, own.Max.X - 2 * WindowEdge), _tailPlace.Y);
        if (side != 0)
        {
            held.X = Math.Clamp(place.X + side * AsideOf(own), lowest.X, highest.X);
            tail = new Vector2(-side * (own.Width / 2 - _tailPlace.Y), Math.Clamp(place.Y - held.Y, 2 * WindowEdge, own.Height - 2 * WindowEdge));
        }
        Transform.LocalPosition = new Vector3(held, 0);
        _tail.Position = tail;
        _tail.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * MathF.PI / 2);
    }

    private float AsideOf(Rect own) => own.Width / 2 + Aside;

    /// <summary>The side of the place that is away from the hero: 1 for right, -1 for left. 0 if the popup has room on neither side.</summary>
    /// <remarks>Even if only the hero's side has room, the popup goes to the other side: it may cover the place, but not the hero.</remarks>
    private int FindSide(float place, float lowest, float highest)
    {
        var aside = AsideOf(_rectTransform.Rect);
        var hero = Location.Instance?.PlayerCharacter?.Transform.Position.X ?? float.NegativeInfinity;
        var free = hero > _anchor!.Position.X ? -1 : 1;
        bool HasRoom(int side) => place + side * aside >= lowest && place + side * aside <= highest;
        return HasRoom(free) || HasRoom(-free) ? free : 0;
    }
}
