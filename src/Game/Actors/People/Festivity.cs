namespace Tidemark.Game;

/// <summary>A feast, around which the princess strolls.</summary>
public sealed class Festivity : Component
{
    [Authored] private float _radius = 2;

    public float Radius => _radius;
}
