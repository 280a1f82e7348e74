namespace Tidemark.Game.Tests;

/// <summary>The player could not go on. The message tells what he wanted, and how he stands.</summary>
internal sealed class StuckException(string message) : Exception(message);
