namespace Tidemark.Game;

/// <summary>Tells the version of one part of the game, such as the engine. The developer console shows it.</summary>
public interface IVersionReporter
{
    string Title { get; }
    string Version { get; }
}
