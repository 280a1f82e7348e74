namespace Tidemark.Game.Cloud;

/// <summary>Confirms that the server has stored an object.</summary>
/// <param name="Version">Changes with each new value.</param>
public sealed record StoredObjectAck(string Key, string Version);
