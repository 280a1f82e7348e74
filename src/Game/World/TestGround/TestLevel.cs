namespace Tidemark.Game;

/// <summary>Makes the sample island walkable once all that stands there is in place.</summary>
public sealed class TestLevel : Component
{
    protected override void OnStarted() => GetComponent<NavSurface>()?.Build();
}
