namespace Tidemark.Game;

/// <summary>Makes the ground of a sample walkable once all that stands there is in place.</summary>
public sealed class SampleGround : Component
{
    protected override void OnStarted() => GetComponent<NavSurface>()?.Build();
}
