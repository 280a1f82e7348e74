using System.Numerics;

namespace Tidemark.Engine;

// Finds the widget that the player means, of all that can be reached.
public sealed partial class UiFocus
{
    private int FindNeighbour(IReadOnlyList<FocusSpot> spots, Vector2 way) => FocusPath.Find(Place, FocusSight.ViewAround(Widget!), spots, way, _world.Ui.Scale);

    /// <summary>The neighbour to the left or right, if it stands in the same row.</summary>
    /// <param name="way">Left or right.</param>
    public Component? FindBeside(Vector2 way)
    {
        if (!Widget.IsAlive())
            return null;
        var spots = _sight.Look(_page);
        return FindNeighbour(spots, way) is var next and >= 0
            && spots[next].Place is var place && place.Min.Y < Place.Max.Y && place.Max.Y > Place.Min.Y ? spots[next].Widget : null;
    }

    /// <summary>A widget in reach that has this role. For the main role, this may also be the <see cref="Goal"/>.</summary>
    public Component? Find(FocusRole role)
    {
        var spots = _sight.Look(_page);
        var goal = role == FocusRole.Main && Goal.IsAlive() && Contains(spots, Goal) ? Goal : null;
        return goal is not null && IsOnPage(goal) ? goal : FindRole(spots, role) ?? goal;
    }

    /// <summary>The button that leads to something new; if there are several, the one nearest to the middle of the window. The focus begins there when no page is open.</summary>
    public Component? FindNews() => FindFirst(_sight.Look(null), onlyNews: true, isInPlay: true);

    private bool IsOnPage(Component widget) => _page is null || widget.SceneObject.Scene == _page.Scene;

    private static bool Is(Component widget, FocusRole role)
    {
        foreach (var component in widget.SceneObject.Components)
        {
            if (component is IFocusHint hint && component.IsActiveAndEnabled && hint.Role == role)
                return true;
        }
        return false;
    }

    private Component? FindRole(IReadOnlyList<FocusSpot> spots, FocusRole role)
    {
        var best = -1;
        for (var i = 0; i < spots.Count; i++)
        {
            if (Is(spots[i].Widget, role) && (best < 0 || IsBetter(spots[i], spots[best])))
                best = i;
        }
        return best < 0 ? null : spots[best].Widget;
    }

    /// <summary>Of two widgets with the same role, whether the player more likely means <paramref name="next"/>.</summary>
    private bool IsBetter(in FocusSpot next, in FocusSpot first)
    {
        if (IsOnPage(next.Widget) is var isOnPage && isOnPage != IsOnPage(first.Widget))
            return isOnPage;
        return _sight.LiesOver(next, first) || EffortOf(next.Widget) < EffortOf(first.Widget) && !_sight.LiesOver(first, next);
    }

    private static int EffortOf(Component widget)
    {
        var sum = 0;
        foreach (var component in widget.SceneObject.Components)
            sum += component is IFocusHint hint ? hint.Effort : 0;
        return sum;
    }

    private Component FindStart(IReadOnlyList<FocusSpot> spots)
    {
        if (_page is null && FindFirst(spots, onlyNews: true, isInPlay: true) is { } news)
            return news;
        if (FindInPlace(spots) is { } successor)
            return successor;
        for (var i = _past.Count - 1; i >= 0; i--)
        {
            if (_past[i].IsAlive() && IsOnPage(_past[i]) && Contains(spots, _past[i]) && !Is(_past[i], FocusRole.Idle))
                return _past[i];
        }
        if (FindRole(spots, FocusRole.Main) is { } main && IsOnPage(main))
            return main;
        if (_page is not null && FindRole(spots, FocusRole.Later) is { } later && IsOnPage(later))
            return later;
        return FindFirst(spots, onlyNews: false, isInPlay: _page is null)!;
    }

    /// <summary>The widget nearest to where the focus was, in the same list. After a purchase, the price button there may be gone.</summary>
    private Component? FindInPlace(IReadOnlyList<FocusSpot> spots)
    {
        var (best, least, center) = (default(Component), float.PositiveInfinity, _lastPlace.Center);
        for (var i = 0; i < spots.Count && _lastList is not null; i++)
        {
            var place = spots[i].Place;
            if (spots[i].List == _lastList && Vector2.Distance(Vector2.Clamp(center, place.Min, place.Max), center) is var way && way < least)
                (best, least) = (spots[i].Widget, way);
        }
        return best;
    }

    private Component? FindFirst(IReadOnlyList<FocusSpot> spots, bool onlyNews, bool isInPlay)
    {
        Component? best = null;
        var least = float.PositiveInfinity;
        // Players rarely want to begin at the ground behind the widgets, or at a button that closes the page.
        for (var i = 0; i < spots.Count; i++)
        {
            var widget = spots[i].Widget;
            if (onlyNews && !Is(widget, FocusRole.News))
                continue;
            var effort = (spots[i].IsGround ? 1e7f : 0) + (IsOnPage(widget) ? 0 : 1e6f) + (Is(widget, FocusRole.Back) || Is(widget, FocusRole.Idle) || Is(widget, FocusRole.Later) ? 1e5f : 0);
            // On a page, the first widget is the best. Without a page it is the widget nearest to the middle of the window, where the hero mostly stands.
            effort += isInPlay ? Vector2.Distance(spots[i].Place.Center, _world.Platform.Window.Size / 2) : i;
            if (effort < least)
                (best, least) = (widget, effort);
        }
        return best;
    }

    private static bool Contains(IReadOnlyList<FocusSpot> spots, Component widget)
    {
        for (var i = 0; i < spots.Count; i++)
        {
            if (spots[i].Widget == widget)
                return true;
        }
        return false;
    }
}
