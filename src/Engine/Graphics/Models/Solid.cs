namespace Tidemark.Engine;

/// <summary>
/// A simple body with flat faces. Boxes and cylinders stand on their origin, balls are centred on it. The others lie where their points
/// are; an extrusion reaches half its depth to either side of them.
/// </summary>
public abstract class Solid
{
    internal abstract SolidShape Build(Random random);
}
