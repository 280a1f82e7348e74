namespace Tidemark.Game.Cloud;

/// <summary>Nobody is signed in.</summary>
public sealed class InvalidSessionException(string message) : Exception(message);
