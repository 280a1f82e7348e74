namespace Tidemark.Game.Edition;

/// <summary>A page that a server has sent.</summary>
/// <param name="Date">The server's time; null if the server does not tell it.</param>
public sealed record WebPage(string Url, byte[] Body, DateTimeOffset? Date);
