namespace Tidemark.Game;

/// <summary>Marks a section of the settings, for tools that show them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class GameSettingsSectionAttribute : Attribute;
