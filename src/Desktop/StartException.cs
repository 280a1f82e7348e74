namespace Tidemark.Desktop;

/// <summary>The program cannot do what it was asked for. The message is written for the player.</summary>
internal sealed class StartException(string message) : Exception(message);
