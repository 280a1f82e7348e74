using System.Numerics;

namespace Tidemark.Game;

/// <summary>The end of a narrow bridge, with its front to the shore. Leads a hero who heads for the bridge onto its planks, clear of the rails.</summary>
public sealed class BridgeEnd : Component
{
    private const float Middle = 0.5f;              // metres from the middle of the bridge; a hero on the shore who is nearer is led straight onto the planks
    private const float Mouth = 2.6f;               // metres; a hero whose way misses the middle of the bridge by more gets no help
    private const float Near = 2.1f;                // metres; over open ground, a hero whose way misses the middle by more gets no help
    private const float Approach = 3;               // metres before the planks; a hero further away is not led yet
    private const float Turn = 0.8f;                // metres before the planks; a hero from the side is led here first, to get around the end of the rail
    private const float OnPlanks = 0.75f;           // metres from the middle of the bridge to the side of its planks
    private const float Beside = 1.8f;              // metres from the middle of the bridge; the rail can't hold a hero who is farther off
    private const float Away = 0.42f;               // metres to the side for each metre ahead; over open ground, a hero who turns away more gets no help
    private const float Foresight = 1.5f;           // metres ahead of the hero where open ground is looked for
    private const float Elbowroom = 0.2f;
    private const float Pocket = 3.2f;              // metres out along the bridge; a hero farther out gets no help
    private const float Ahead = 0.5f;               // the hero is led onto the bridge only if at least this share of his step goes towards it
    private const float Across = 0.6f;              // a hero beside the bridge is led ashore if more than this share of his step goes against the rail
    private const float Gap = 2.2f;                 // metres out along the bridge; nobody can walk there before the bridge is built

    protected override void OnPhysicsStep()
    {
        if (Location.Instance?.PlayerCharacter is { SpeedFactor: > 0, Agent.Enabled: true } hero && FindWay(hero) is { } way
            && World.Navigation.TrySample(Transform.Position - Gap * Transform.Forward, Middle, hero.Agent.Areas, out _))
        {
            hero.Lead(way, Vector3.Distance(Transform.Position, hero.Transform.Position));
        }
    }

    /// <summary>The direction in which to lead the hero; null if he needs no help.</summary>
    private Vector3? FindWay(PlayerCharacter hero)
    {
        var (aside, shore) = (Transform.Right, Transform.Forward);
        var (place, heading) = (hero.Transform.Position - Transform.Position, Vectors.Direction(hero.MoveDirection));
        var (x, z) = (Vector3.Dot(place, aside), Vector3.Dot(place, shore));
        if (z is < -Pocket or > Approach)
            return null;
        var (across, ahead) = (Vector3.Dot(heading, aside), -Vector3.Dot(heading, shore));
        var isBeside = z < Turn && MathF.Abs(x) is > OnPlanks and < Beside;
        if (isBeside && -across * MathF.Sign(x) > Across)
            return shore;
        if (ahead < Ahead)
            return null;
        // On the planks the hero is led where he goes anyway. Otherwise the end of another bridge close by could lead him away.
        if (z < 0)
            return MathF.Abs(x) < OnPlanks ? heading : null;
        var slant = across / ahead;
        var passes = MathF.Abs(x + slant * MathF.Max(z - Turn, 0));
        if (passes > Mouth || ((passes > Near || slant * MathF.Sign(x) > Away) && IsOpen(hero, heading)))
            return null;
        if (MathF.Abs(x) < Middle)
            return -x * aside - shore;
        return isBeside ? shore - MathF.Sign(x) * aside : (Turn - z) * shore - x * aside;
    }

    /// <summary>Whether the ground ahead of the hero is open.</summary>
    private bool IsOpen(PlayerCharacter hero, Vector3 heading) =>
        World.Navigation.TrySample(hero.Transform.Position + Foresight * heading, Elbowroom, hero.Agent.Areas, out _);
}
