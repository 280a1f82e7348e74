namespace Tidemark.Game;

/// <summary>Tells tools that a number is one of the <see cref="Layers"/> for scene objects.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LayerAttribute : Attribute;
