using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a hovering button rise over the hero's head where it would lie on him.</summary>
public struct Headroom
{
    private const float Gap = 30;                           // units between the button and the hero: room for the name of a key
    private const float Hold = 12;                          // units by which the gap to the side must be wider before the button comes down
    private const float RiseTime = 0.2f;                    // seconds

    private float _share;                                   // how far the button has risen on its way over the hero's head, from 0 to 1

    /// <summary>Where the button stands now.</summary>
    /// <param name="place">Where the button belongs, in the units of the screen.</param>
    /// <param name="face">The button's room around that place.</param>
    /// <param name="isSeen">Whether the player sees the button, so that it has to glide there.</param>
    public Vector2 Find(Vector2 place, in Rect face, Box screen, bool isSeen)
    {
        var (air, camera) = (Airspace.Current, UICamera.Instance?.Camera);
        if (air.Hero is null || !screen.TryGetLocalPoint(air.HeroRoom.Min, camera, out var feet) || !screen.TryGetLocalPoint(air.HeroRoom.Max, camera, out var head))
            return place;
        var gap = new Vector2(_share > 0 ? Gap + Hold : Gap, Gap);
        var goal = new Rect(place + face.Min, place + face.Max).Overlaps(new Rect(feet - gap, head + gap)) ? 1 : 0;
        _share = isSeen ? Numbers.MoveTowards(_share, goal, Clock.Step / RiseTime) : goal;
        return place + Vector2.UnitY * _share * MathF.Max(head.Y + Gap - place.Y - face.Min.Y, 0);
    }
}
