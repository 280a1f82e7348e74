namespace Tidemark.Engine;

/// <summary>A simple body with flat faces. Boxes and cylinders stand on their origin, a ball lies around it.</summary>
public abstract class Solid
{
    internal abstract SolidShape Build(Random random);
}
