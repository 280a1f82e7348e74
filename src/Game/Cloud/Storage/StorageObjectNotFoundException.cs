namespace Tidemark.Game.Cloud;

/// <summary>The server has no such object of this user.</summary>
public sealed class StorageObjectNotFoundException(string collection, string key) : Exception($"There is no object with key '{key}' in collection '{collection}'.");
