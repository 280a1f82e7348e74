namespace Tidemark.Game;

/// <summary>The room of the castle with the map of the sea.</summary>
public sealed class Intro4RoomScript : IntroViewScript;
