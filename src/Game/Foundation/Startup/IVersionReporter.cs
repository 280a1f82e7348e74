namespace Tidemark.Game;

/// <summary>A component of the game and its version, for pages that list them.</summary>
public interface IVersionReporter
{
    string Title { get; }
    string Version { get; }
}
