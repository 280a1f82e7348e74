namespace Tidemark.Game.Edition;

/// <summary>What a server has sent.</summary>
/// <param name="Date">The server's own time; none if it keeps that to itself.</param>
public sealed record WebPage(string Url, byte[] Body, DateTimeOffset? Date);
