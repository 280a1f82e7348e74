namespace Tidemark.Game;

/// <summary>Lets tools show a field without letting anybody change it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
