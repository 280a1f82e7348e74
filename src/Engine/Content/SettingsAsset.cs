using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

/// <summary>
/// The base of all settings classes. Each has one object, whose values come from all settings files named after the class: for
/// <c>GameSettings</c> these are <c>GameSettings.Hero</c>, <c>GameSettings.Goods</c> and others.
/// </summary>
public abstract class SettingsAsset : EngineObject
{
    private string? _name;

    [AllowNull]
    public override string Name { get => _name ?? GetType().Name; set => _name = value; }

    /// <summary>Called when all values are set.</summary>
    protected internal virtual void OnLoaded() { }
}
