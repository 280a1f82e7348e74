namespace Tidemark.Engine;

/// <summary>What a mixer file says about one group.</summary>
public sealed class GroupRecipe
{
    /// <summary>The name under which the game sets the level.</summary>
    [field: Authored] public string Parameter { get; private set; } = "";

    /// <summary>The groups that step back while something sounds here.</summary>
    [field: Authored] public List<string> Ducks { get; private set; } = [];

    /// <summary>How far they step back, in decibels.</summary>
    [field: Authored] public float By { get; private set; } = 10;
}
