using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

/// <summary>Anything that the world can destroy while others still hold a reference to it.</summary>
public abstract class EngineObject
{
    /// <summary>The counterpart in the copy that is being made just now: references to the original become references to it.</summary>
    internal EngineObject? Twin;

    public abstract string Name { get; set; }

    /// <summary>True from just before <c>OnDestroyed</c> on, and for ever after.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>Whether a reference of any type, such as an interface, still points at something usable.</summary>
    public static bool Exists([NotNullWhen(true)] object? value) => value is not (null or EngineObject { IsDestroyed: true });

    public override string ToString() => $"{Name} ({GetType().Name})";
}
