namespace Tidemark.Game;

/// <summary>Tells the version of a part of the game, for pages that list them.</summary>
public interface IVersionReporter
{
    string Title { get; }
    string Version { get; }
}
