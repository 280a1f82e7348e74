namespace Tidemark.Game;

/// <summary>A heading above a field, for tools that show settings.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SectionHeader(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>The space above the heading; -1 for the usual one.</summary>
    public float Space { get; set; } = -1;
}
