namespace Tidemark.Engine;

/// <summary>The name of a value that a surface reads, such as <c>_MainColor</c>.</summary>
public readonly record struct PropertyId(string Name)
{
    /// <summary>The colour by which all others are multiplied.</summary>
    public static readonly PropertyId MainColor = new("_MainColor");

    /// <summary>A colour that lies over a thing, and how much of it, as in the flash of a hit.</summary>
    public static readonly PropertyId ColorToLerp = new("_ColorToLerp");
    public static readonly PropertyId LerpValue = new("_LerpValue");

    public static implicit operator PropertyId(string name) => new(name);
}
