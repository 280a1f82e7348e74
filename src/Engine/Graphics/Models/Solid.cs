namespace Tidemark.Engine;

/// <summary>
/// A simple body with flat faces. Boxes, cylinders and lathes stand on their origin, balls and extrusions are centred on it,
/// tubes follow their points.
/// </summary>
public abstract class Solid
{
    internal abstract SolidShape Build(Random random);
}
