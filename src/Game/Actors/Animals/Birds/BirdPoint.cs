namespace Tidemark.Game;

/// <summary>A perch.</summary>
public sealed class BirdPoint : MultiInstanceBehaviour<BirdPoint>
{
    /// <summary>Who sits there, or is on the way to it.</summary>
    public Bird? CurrentBird { get; set; }

    /// <summary>A bird can fly there. What grows on new land comes up with it first.</summary>
    public bool IsFree => !CurrentBird.IsAlive() && !CellUnlockVfx.IsUnderway(Transform.Position);
}
