using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps what hovers for the player off the hero: where it would lie on him it rises over his head, and it comes down again when he has gone.</summary>
public struct Headroom
{
    private const float Gap = 30;                           // units between them, in which the name of a key may hang
    private const float Hold = 12;                          // units that he must be farther away before it comes down
    private const float RiseTime = 0.2f;                    // seconds

    private float _share;                                   // of the way up

    /// <summary>Where it stands now.</summary>
    /// <param name="place">Where it belongs, in the units of the screen.</param>
    /// <param name="face">Its room around that.</param>
    /// <param name="isSeen">Else it does not have to move there, but comes up there.</param>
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
