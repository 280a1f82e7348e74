namespace Tidemark.Engine;

/// <summary>What is drawn of one land.</summary>
/// <param name="Plants">Tufts and pebbles, too small to cast a shadow.</param>
/// <param name="Bushes">Strewn things that do.</param>
internal sealed record GroundPiece(Mesh Ground, Mesh? Plants, Mesh? Bushes);
