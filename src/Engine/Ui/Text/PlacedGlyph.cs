using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A glyph with its pen on the base line, in the units of the label.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen);
