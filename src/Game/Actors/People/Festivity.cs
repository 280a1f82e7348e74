namespace Tidemark.Game;

/// <summary>A place where something is going on that the princess does not miss: while it lasts she strolls nowhere else.</summary>
public sealed class Festivity : Component
{
    [Authored] private float _radius = 2;

    public float Radius => _radius;
}
