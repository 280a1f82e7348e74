namespace Tidemark.Game;

/// <summary>A short message over everything else.</summary>
public interface IAlert
{
    string? Tag { get; }

    void Close();
}
