namespace Tidemark.Game;

/// <summary>The map of the sea.</summary>
public sealed class Intro4RoomScript : IntroViewScript;
