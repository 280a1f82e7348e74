using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a hovering button go aside where it would cover the HUD, speech or the button nearest to the hero.</summary>
public struct Sideroom
{
    private const float Gap = 14;                           // units that stay free on each side of the button
    private const float KeyRoom = 32;                       // units below the button: room for the name of a key
    private const float Most = 320;                         // most units that the button goes aside
    private const float Lead = 60;                          // units by which the way to the other side must be shorter for the button to change sides
    private const float Speed = 1400;                       // units a second

    private float _aside;

    /// <summary>Whether there is no room for the button anywhere near.</summary>
    public bool IsBlocked { get; private set; }

    /// <summary>Where the button stands now.</summary>
    /// <param name="place">Where the button belongs, in the units of the screen.</param>
    /// <param name="face">The button's room around that place.</param>
    /// <param name="isSeen">Whether the player sees the button, so that it has to glide and not jump.</param>
    public Vector2 Find(Vector2 place, in Rect face, Box screen, AirPlace button, bool isSeen)
    {
        var canvas = screen.GetComponentInParent<Canvas>(includeInactive: true)!;
        var low = canvas.GetScreenPoint(screen.Transform.TransformPoint(new Vector3(place + face.Min - new Vector2(Gap, KeyRoom), 0)));
        var high = canvas.GetScreenPoint(screen.Transform.TransformPoint(new Vector3(place + face.Max + new Vector2(Gap), 0)));
        var goal = FindAside(new Rect(low, high), (high.X - low.X) / (face.Width + 2 * Gap), button);
        _aside = isSeen ? Numbers.MoveTowards(_aside, goal, Speed * Clock.Step) : goal;
        return place + Vector2.UnitX * _aside;
    }

    private float FindAside(in Rect room, float unit, AirPlace button)
    {
        var air = Airspace.Current;
        var west = air.FindWayAside(button, room, -1) / unit;
        // Mostly the button's own place is free, and there is no need to look to the other side.
        IsBlocked = false;
        if (west == 0)
            return 0;
        var east = air.FindWayAside(button, room, 1) / unit;
        var isWest = -west - (_aside < 0 ? Lead : 0) < east - (_aside > 0 ? Lead : 0);
        var shorter = isWest ? west : east;
        IsBlocked = MathF.Abs(shorter) > Most;
        return IsBlocked ? 0 : shorter;
    }
}
