using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds the widget to which the focus moves when the player presses up, down, left or right.</summary>
internal static class FocusPath
{
    /// <summary>A way to the side counts this many times as much as one straight ahead.</summary>
    private const float SideWeight = 2.5f;
    private const float MiddleWeight = 0.15f;

    /// <summary>Pressing down can also lead to a widget that stands beside the present one, only a little lower. Such a widget counts as so many units further away than it is.</summary>
    private const float BesideCost = 1500;

    /// <param name="list">The list around the widget that has the focus; null if there is none.</param>
    /// <param name="way">One of the four directions, of length 1.</param>
    /// <param name="scale">Pixels for each unit.</param>
    /// <returns>The index of the next widget in <paramref name="spots"/>; -1 if there is none in this direction.</returns>
    public static int Find(Rect from, ScrollView? list, IReadOnlyList<FocusSpot> spots, Vector2 way, float scale)
    {
        var besideCost = BesideCost * scale;
        var (goesOn, rim) = (GoesOn(from, list, spots, way), MoveInto(list, from));
        var leaving = MathF.Abs(Vector2.Dot(from.Size, way)) / 2;
        var (best, least) = (-1, float.PositiveInfinity);
        var (ahead, leastAhead) = (-1, besideCost);
        for (var i = 0; i < spots.Count; i++)
        {
            var (spot, isInList) = (spots[i], spots[i].List == list);
            if (spot.IsGround || !isInList && (goesOn || !IsSeen(spot)))
                continue;
            if (way.X != 0 && IsRowHidden(spot) && !IsInLine(from, spot.Place, way))
                continue;
            // Up and down do not lead out of a list to a widget beside it.
            if (way.Y != 0 && list is not null && !isInList && IsBesideList(FocusSight.PlaceOf(list.Viewport), spot.Place))
                continue;
            // Widgets outside the list count as further away, or a tab nearby would come before the next widget in the list.
            var effort = isInList || list is null ? Measure(from, spot.Place, way, besideCost) : Measure(rim, spot.Place, way, besideCost) + leaving;
            if (effort < least)
                (best, least) = (i, effort);
            if (effort < leastAhead && !IsMoreAsideThanAhead(from, spot, way))
                (ahead, leastAhead) = (i, effort);
        }
        // Left and right do not lead out of a list to a widget above or below it.
        if (list is not null && way.X != 0 && best >= 0 && spots[best].List != list && IsMoreAsideThanAhead(FocusSight.PlaceOf(list.Viewport), spots[best], way))
            return -1;
        // Outside a list, a widget straight ahead mostly wins over a nearer one to the side. In a list the nearest wins. Otherwise the last card of a long row would skip a shorter row below it.
        return list is null && ahead >= 0 && !IsInLine(spots[best].Place, spots[ahead].Place, way) ? ahead : best;
    }

    /// <summary>Whether the list has more widgets to scroll to in this direction.</summary>
    private static bool GoesOn(Rect from, ScrollView? list, IReadOnlyList<FocusSpot> spots, Vector2 way)
    {
        if (list is null)
            return false;
        var end = MathF.Max(Along(FocusSight.PlaceOf(list.Viewport), way).Y, Vector2.Dot(from.Center, way) + 1);
        for (var i = 0; i < spots.Count; i++)
        {
            if (spots[i].List == list && Vector2.Dot(spots[i].Place.Center, way) > end)
                return true;
        }
        return false;
    }

    /// <summary>Whether the widget has not been scrolled out of its list.</summary>
    private static bool IsSeen(in FocusSpot spot) => spot.List is null || FocusSight.PlaceOf(spot.List.Viewport).Contains(spot.Place.Center);

    /// <summary>Whether the list would have to scroll up or down to show the middle of the widget.</summary>
    private static bool IsRowHidden(in FocusSpot spot) => spot.List is not null && FocusSight.PlaceOf(spot.List.Viewport) is var view
        && (spot.Place.Center.Y < view.Min.Y || spot.Place.Center.Y > view.Max.Y);

    /// <summary>About where a widget will be when its list has scrolled to it.</summary>
    public static Rect MoveInto(ScrollView? list, Rect place)
    {
        if (list is null)
            return place;
        var view = FocusSight.PlaceOf(list.Viewport);
        var way = Vector2.Max(Vector2.Zero, view.Min - place.Min) + Vector2.Min(Vector2.Zero, view.Max - place.Max);
        return new Rect(place.Min + way, place.Max + way);
    }

    private static float Measure(Rect from, Rect to, Vector2 way, float besideCost)
    {
        var (start, end) = (Along(from, way), Along(to, way));
        var ahead = Vector2.Dot(to.Center - from.Center, way);
        // A button on a card lies inside the card, and is reached from the card.
        if (ahead <= 1 || (end.Y <= start.Y + 1 && !IsInside(to, from)))
            return float.PositiveInfinity;
        var aside = GapBetween(from, to, SideOf(way));
        var isBeside = aside > 0 && start.Y - end.X > (start.Y - start.X) / 2;
        return (isBeside ? besideCost : 0) + MathF.Max(0, end.X - start.Y) + SideWeight * aside + MiddleWeight * (ahead + MathF.Abs(Vector2.Dot(to.Center - from.Center, SideOf(way))));
    }

    /// <summary>Whether two widgets stand in one row. If the player presses up or down: whether they stand in one column.</summary>
    private static bool IsInLine(Rect from, Rect to, Vector2 way)
    {
        var side = Vector2.Abs(SideOf(way));
        return MathF.Abs(Vector2.Dot(to.Center - from.Center, side)) < MathF.Max(Vector2.Dot(from.Size, side), Vector2.Dot(to.Size, side)) / 2;
    }

    /// <summary>If the widget is in a list, the distance to the list is measured instead.</summary>
    private static bool IsMoreAsideThanAhead(Rect from, in FocusSpot spot, Vector2 way)
    {
        var place = spot.List is null ? spot.Place : FocusSight.PlaceOf(spot.List.Viewport);
        return GapBetween(from, place, SideOf(way)) > GapBetween(from, place, way);
    }

    private static bool IsBesideList(Rect list, Rect place) =>
        (place.Max.X <= list.Min.X || place.Min.X >= list.Max.X) && place.Center.Y > list.Min.Y && place.Center.Y < list.Max.Y;

    private static Vector2 SideOf(Vector2 way) => new(way.Y, way.X);

    private static float GapBetween(Rect from, Rect to, Vector2 way)
    {
        var (one, other) = (Along(from, way), Along(to, way));
        return MathF.Max(0, MathF.Max(other.X - one.Y, one.X - other.Y));
    }

    /// <summary>Where a rectangle begins and ends, measured in the direction of <paramref name="way"/>.</summary>
    private static Vector2 Along(Rect place, Vector2 way)
    {
        var (one, other) = (Vector2.Dot(place.Min, way), Vector2.Dot(place.Max, way));
        return new Vector2(MathF.Min(one, other), MathF.Max(one, other));
    }

    private static bool IsInside(Rect inner, Rect outer) =>
        inner != outer && outer.Contains(inner.Center) && inner.Width <= outer.Width && inner.Height <= outer.Height;
}
