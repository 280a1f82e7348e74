namespace Tidemark.Game;

/// <summary>A perch for a bird.</summary>
public sealed class BirdPoint : MultiInstanceBehaviour<BirdPoint>
{
    /// <summary>The bird that sits on the perch or flies to it.</summary>
    public Bird? CurrentBird { get; set; }

    /// <summary>Whether another bird may take the perch.</summary>
    public bool IsFree => !CurrentBird.IsAlive() && !CellUnlockVfx.IsUnderway(Transform.Position);
}
