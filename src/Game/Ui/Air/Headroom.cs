using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a hovering button or popup rise over the hero's head, so that it does not cover him.</summary>
public struct Headroom
{
    private const float Gap = 30;                           // units between the widget and the hero: room for the sign "Space" below a button, see KeyCap
    private const float Hold = 12;                          // units added to the gap beside the hero while the widget is up; otherwise it would go up and down again and again
    private const float RiseTime = 0.2f;                    // seconds

    private float _share;                                   // how far the widget has risen on its way over the hero's head, from 0 to 1

    /// <summary>Where the widget is now.</summary>
    /// <param name="place">Where the widget belongs, in the units of the screen.</param>
    /// <param name="face">The edges of the widget, measured from <paramref name="place"/>.</param>
    /// <param name="isSeen">Whether the player sees the widget, so that it has to glide and not jump.</param>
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
