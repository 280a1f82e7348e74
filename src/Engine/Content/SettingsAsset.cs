using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

/// <summary>Authored values that exist once, in the settings files named after their class.</summary>
public abstract class SettingsAsset : EngineObject
{
    private string? _name;

    [AllowNull]
    public override string Name { get => _name ?? GetType().Name; set => _name = value; }

    /// <summary>Called when all values are set.</summary>
    protected internal virtual void OnLoaded() { }
}
