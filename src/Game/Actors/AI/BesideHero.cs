using System.Numerics;

namespace Tidemark.Game;

/// <summary>Finds room for a character that would appear where the hero stands.</summary>
public static class BesideHero
{
    private const float Elbowroom = 0.4f;           // metres between the hero and the character
    private const float Foothold = 0.1f;            // metres around each tried place in which free ground is looked for
    private const float Storey = 2;                 // metres; a character farther above or below the hero does not touch him
    private const int Ways = 16;                    // places around the hero that are tried

    /// <summary>The intended place or, if the hero stands there, free ground beside him if there is any.</summary>
    /// <param name="areas">Where the character can stand.</param>
    public static Vector3 FindPlace(Vector3 meant, float radius, int areas)
    {
        if (Location.Instance?.PlayerCharacter is not { Agent.IsActiveAndEnabled: true } hero)
            return meant;
        var (here, room) = (hero.Transform.Position, radius + hero.Agent.Radius + Elbowroom);
        var way = (meant - here) with { Y = 0 };
        if (way.Length() >= room || MathF.Abs(meant.Y - here.Y) > Storey)
            return meant;
        // A character meant for the hero's own spot goes east of him first. North or south of him, one would hide the other from the camera.
        var ahead = way == Vector3.Zero ? Vector3.UnitX : Vectors.Direction(way);
        for (var i = 0; i < Ways; i++)
        {
            // Left and right take turns.
            var turn = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1) * 360f / Ways;
            var place = here + room * Vector3.Transform(ahead, Vectors.Turn(0, turn, 0));
            if (hero.World.Navigation.TrySample(place, Foothold, areas, out var ground) && hero.World.Navigation.CanReach(meant, ground, Foothold, areas))
                return ground;
        }
        return meant;
    }
}
