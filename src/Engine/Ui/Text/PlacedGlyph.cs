using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A glyph and the point from which it is drawn, in the units of the label.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen);
