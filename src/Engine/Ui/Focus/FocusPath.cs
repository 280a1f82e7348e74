using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Which neighbour somebody means who goes up, down, left or right.</summary>
internal static class FocusPath
{
    /// <summary>What stands aside is further away than what stands straight ahead.</summary>
    private const float SideWeight = 2.5f;
    private const float MiddleWeight = 0.15f;

    /// <summary>Pixels that are added to what stands next to it rather than ahead, and only reaches further that way.</summary>
    private const float BesideCost = 1000;

    /// <param name="list">Where the way begins, if that can be scrolled. It is left only at its end.</param>
    /// <param name="way">One of the four directions, of length 1.</param>
    /// <returns>The number of the neighbour; -1 when there is nothing that way.</returns>
    public static int Find(Rect from, ScrollView? list, IReadOnlyList<FocusSpot> spots, Vector2 way)
    {
        var (goesOn, rim) = (GoesOn(from, list, spots, way), MoveInto(list, from));
        var leaving = MathF.Abs(Vector2.Dot(from.Size, way)) / 2;
        var (best, least) = (-1, float.PositiveInfinity);
        for (var i = 0; i < spots.Count; i++)
        {
            var (spot, isInList) = (spots[i], spots[i].List == list);
            if (spot.IsGround || !isInList && (goesOn || !IsSeen(spot)))
                continue;
            // A tab that peeps out behind its page is nearer than the next thing on that, and not meant.
            var effort = isInList || list is null ? Measure(from, spot.Place, way) : Measure(rim, spot.Place, way) + leaving;
            if (effort < least)
                (best, least) = (i, effort);
        }
        return best;
    }

    /// <summary>Whether something of the list is still to be scrolled in from there.</summary>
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

    /// <summary>What is scrolled out of its list lies below other things, where nobody sees it.</summary>
    private static bool IsSeen(in FocusSpot spot) => spot.List is null || FocusSight.PlaceOf(spot.List.Viewport).Contains(spot.Place.Center);

    /// <summary>Where a widget will be when its list has scrolled to it.</summary>
    public static Rect MoveInto(ScrollView? list, Rect place)
    {
        if (list is null)
            return place;
        var view = FocusSight.PlaceOf(list.Viewport);
        var way = Vector2.Max(Vector2.Zero, view.Min - place.Min) + Vector2.Min(Vector2.Zero, view.Max - place.Max);
        return new Rect(place.Min + way, place.Max + way);
    }

    private static float Measure(Rect from, Rect to, Vector2 way)
    {
        var (start, end) = (Along(from, way), Along(to, way));
        var ahead = Vector2.Dot(to.Center - from.Center, way);
        // A button on a card lies inside it, and is reached from there.
        if (ahead <= 1 || (end.Y <= start.Y + 1 && !IsInside(to, from)))
            return float.PositiveInfinity;
        var side = new Vector2(way.Y, way.X);
        var (left, right) = (Along(from, side), Along(to, side));
        var aside = MathF.Max(0, MathF.Max(right.X - left.Y, left.X - right.Y));
        var isBeside = aside > 0 && start.Y - end.X > (start.Y - start.X) / 2;
        return (isBeside ? BesideCost : 0) + MathF.Max(0, end.X - start.Y) + SideWeight * aside + MiddleWeight * (ahead + MathF.Abs(Vector2.Dot(to.Center - from.Center, side)));
    }

    /// <summary>Where a rectangle begins and ends on the way.</summary>
    private static Vector2 Along(Rect place, Vector2 way)
    {
        var (one, other) = (Vector2.Dot(place.Min, way), Vector2.Dot(place.Max, way));
        return new Vector2(MathF.Min(one, other), MathF.Max(one, other));
    }

    private static bool IsInside(Rect inner, Rect outer) =>
        inner != outer && outer.Contains(inner.Center) && inner.Width <= outer.Width && inner.Height <= outer.Height;
}
