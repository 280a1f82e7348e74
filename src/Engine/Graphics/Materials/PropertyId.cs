namespace Tidemark.Engine;

/// <summary>The name of a value that a surface reads, such as <c>_MainColor</c>.</summary>
public readonly record struct PropertyId(string Name)
{
    /// <summary>The colour by which all others are multiplied.</summary>
    public static readonly PropertyId MainColor = new("_MainColor");

    /// <summary>The colour that a thing turns to, such as in the flash of a hit.</summary>
    public static readonly PropertyId ColorToLerp = new("_ColorToLerp");

    /// <summary>How far the thing has turned to <see cref="ColorToLerp"/>, from 0 to 1.</summary>
    public static readonly PropertyId LerpValue = new("_LerpValue");

    public static implicit operator PropertyId(string name) => new(name);
}
