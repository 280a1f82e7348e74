namespace Tidemark.Engine;

/// <summary>What decides where an agent fits.</summary>
/// <param name="Areas">The areas that the agent may enter.</param>
/// <param name="Reach">Cells to each side of the agent that must be free as well; 0 for a slim agent.</param>
/// <param name="Cuts">Whether a path may lead through thickets, since the hero can cut them down.</param>
/// <param name="IsCareful">Whether the agent goes around things that only lie about.</param>
internal readonly record struct WalkerKind(int Areas, int Reach, bool Cuts = false, bool IsCareful = false)
{
    /// <summary>Metres from the middle of a slim walker to his side. He fits into every free cell.</summary>
    public const float Slim = 0.3f;

    private static readonly int NotWalkable = 1 << NavAreas.IndexOf("Not Walkable");

    public static WalkerKind Of(int areas, float radius = 0) =>
        new(areas & ~NotWalkable, Math.Max(0, (int)MathF.Round((radius - Slim) / NavGrid.Side - 0.25f)));
}
