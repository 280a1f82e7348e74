namespace Tidemark.Game;

/// <summary>Tells tools that a number is a layer.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LayerAttribute : Attribute;
