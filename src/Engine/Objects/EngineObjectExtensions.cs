using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

public static class EngineObjectExtensions
{
    /// <summary>Whether the reference is set and its target has not been destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? target) => target is { IsDestroyed: false };
}
