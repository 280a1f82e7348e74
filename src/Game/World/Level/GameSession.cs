namespace Tidemark.Game;

/// <summary>The level that is being played. Each level has one on an object at its top.</summary>
public sealed partial class GameSession : Singleton<GameSession>;
