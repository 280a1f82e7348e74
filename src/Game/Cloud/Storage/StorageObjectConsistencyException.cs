namespace Tidemark.Game.Cloud;

/// <summary>A save on the server lacks parts.</summary>
public sealed class StorageObjectConsistencyException(string message) : Exception(message);
