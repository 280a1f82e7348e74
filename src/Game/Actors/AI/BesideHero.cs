using System.Numerics;

namespace Tidemark.Game;

/// <summary>Room for who would come up where the hero stands: in one heap nobody could tell the two apart.</summary>
public static class BesideHero
{
    private const float Elbowroom = 0.4f;           // metres between the two, like the next two
    private const float Foothold = 0.1f;            // from there to free ground
    private const float Storey = 2;                 // who is further above or below the hero does not touch him
    private const int Ways = 16;                    // around the hero

    /// <summary>The place that is meant, or the nearest free ground at the hero's side.</summary>
    /// <param name="radius">How much room he takes.</param>
    /// <param name="areas">Where he can stand.</param>
    public static Vector3 FindPlace(Vector3 meant, float radius, int areas)
    {
        if (Location.Instance?.PlayerCharacter is not { Agent.IsActiveAndEnabled: true } hero)
            return meant;
        var (here, room) = (hero.Transform.Position, radius + hero.Agent.Radius + Elbowroom);
        var way = (meant - here) with { Y = 0 };
        if (way.Length() >= room || MathF.Abs(meant.Y - here.Y) > Storey)
            return meant;
        // Who stands before or behind him is hidden by him, or hides him.
        var ahead = way == Vector3.Zero ? Vector3.UnitX : Vectors.Direction(way);
        for (var i = 0; i < Ways; i++)
        {
            // To one side and the other in turn.
            var turn = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1) * 360f / Ways;
            var place = here + room * Vector3.Transform(ahead, Vectors.Turn(0, turn, 0));
            if (hero.World.Navigation.TrySample(place, Foothold, areas, out var ground) && hero.World.Navigation.CanReach(meant, ground, Foothold, areas))
                return ground;
        }
        return meant;
    }
}
