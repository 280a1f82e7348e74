using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// The place where a bridge meets the shore, with its front to the shore. The bridge is narrow, so a hero who heads for it is led onto the
/// planks, or the end of a rail would hold him. A hero who steers past the bridge over open ground is left alone.
/// </summary>
public sealed class BridgeEnd : Component
{
    private const float Planks = 0.5f;              // metres to each side of the middle
    private const float Mouth = 2.6f;               // metres; a hero who would pass the bridge further off wants to go elsewhere
    private const float Near = 2.1f;                // metres; a hero who would pass the bridge further off is left alone where the ground beside it is open
    private const float Approach = 3;               // metres before the planks; a hero further away is not led yet
    private const float Turn = 0.8f;                // metres before the planks; a hero from the side is led to the middle here first, clear of the rail's end
    private const float Rail = 0.75f;               // metres from the middle; nobody on the planks is so far off
    private const float Beside = 1.8f;              // metres from the middle; a hero between Rail and this runs against the end of the rail
    private const float Away = 0.42f;               // metres to the side for each metre ahead; a hero who turns further away is left alone where the ground is open
    private const float Foresight = 1.5f;           // metres ahead of the hero; open ground there invites him to go on past the bridge
    private const float Elbowroom = 0.2f;
    private const float Pocket = -3.2f;             // metres from the end, out along the bridge; further out the hero gets no help, as the player sees what holds him
    private const float Ahead = 0.5f;               // the hero is led onto the bridge only if at least this share of his step goes towards it
    private const float Across = 0.6f;              // a hero beside the bridge is led ashore if more than this share of his step goes against the rail
    private const float Gap = 2.2f;                 // metres from the end; while the bridge is unfinished, nobody can walk there

    protected override void OnPhysicsStep()
    {
        if (Location.Instance?.PlayerCharacter is { SpeedFactor: > 0, Agent.Enabled: true } hero && FindWay(hero) is { } way
            && World.Navigation.TrySample(Transform.Position - Gap * Transform.Forward, Planks, hero.Agent.Areas, out _))
        {
            hero.Lead(way, Vector3.Distance(Transform.Position, hero.Transform.Position));
        }
    }

    /// <summary>The direction in which to lead the hero: onto the bridge, along it, or first ashore around the end of the rail. Null if he needs no help.</summary>
    private Vector3? FindWay(PlayerCharacter hero)
    {
        var (aside, shore) = (Transform.Right, Transform.Forward);
        var (place, heading) = (hero.Transform.Position - Transform.Position, Vectors.Direction(hero.MoveDirection));
        var (x, z) = (Vector3.Dot(place, aside), Vector3.Dot(place, shore));
        if (z is < Pocket or > Approach)
            return null;
        var (across, ahead) = (Vector3.Dot(heading, aside), -Vector3.Dot(heading, shore));
        var isBeside = z < Turn && MathF.Abs(x) is > Rail and < Beside;
        if (isBeside && -across * MathF.Sign(x) > Across)
            return shore;
        if (ahead < Ahead)
            return null;
        // On the planks the hero keeps his direction, even if another bridge begins right beside this one.
        if (z < 0)
            return MathF.Abs(x) < Rail ? heading : null;
        var slant = across / ahead;
        var passes = MathF.Abs(x + slant * MathF.Max(z - Turn, 0));
        if (passes > Mouth || ((passes > Near || slant * MathF.Sign(x) > Away) && IsOpen(hero, heading)))
            return null;
        if (MathF.Abs(x) < Planks)
            return -x * aside - shore;
        return isBeside ? shore - MathF.Sign(x) * aside : (Turn - z) * shore - x * aside;
    }

    /// <summary>Whether the hero can go on as the player steers, to what may lie beside the bridge.</summary>
    private bool IsOpen(PlayerCharacter hero, Vector3 heading) =>
        World.Navigation.TrySample(hero.Transform.Position + Foresight * heading, Elbowroom, hero.Agent.Areas, out _);
}
