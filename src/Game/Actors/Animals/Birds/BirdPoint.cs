namespace Tidemark.Game;

/// <summary>A perch for a bird.</summary>
public sealed class BirdPoint : MultiInstanceBehaviour<BirdPoint>
{
    /// <summary>The bird that sits there, or is on its way to the perch.</summary>
    public Bird? CurrentBird { get; set; }

    /// <summary>Whether a bird can fly there: no other bird has the perch, and the land below it has risen.</summary>
    public bool IsFree => !CurrentBird.IsAlive() && !CellUnlockVfx.IsUnderway(Transform.Position);
}
