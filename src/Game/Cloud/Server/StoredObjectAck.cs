namespace Tidemark.Game.Cloud;

/// <summary>The server has stored an object.</summary>
/// <param name="Version">Another one with each new value.</param>
public sealed record StoredObjectAck(string Key, string Version);
