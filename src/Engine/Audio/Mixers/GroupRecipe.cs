namespace Tidemark.Engine;

/// <summary>What a mixer file says about one group.</summary>
public sealed class GroupRecipe
{
    /// <summary>The name under which the game sets the level.</summary>
    [field: Authored] public string Parameter { get; private set; } = "";

    /// <summary>The groups that become quieter while this group plays.</summary>
    [field: Authored] public List<string> Ducks { get; private set; } = [];

    /// <summary>Decibels by which the groups in <see cref="Ducks"/> become quieter.</summary>
    [field: Authored] public float By { get; private set; } = 10;
}
