namespace Tidemark.Game;

/// <summary>What is quietened while a sound plays.</summary>
public enum DuckType
{
    None = 0,
    MusicOnly = 1,
    AllSources = 2,
}
