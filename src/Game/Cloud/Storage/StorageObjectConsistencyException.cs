namespace Tidemark.Game.Cloud;

/// <summary>A save on the server is missing or broken.</summary>
public sealed class StorageObjectConsistencyException(string message) : Exception(message);
