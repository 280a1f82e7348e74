namespace Tidemark.Game;

/// <summary>The throne hall with its two doors.</summary>
public sealed class Intro4EnteringScript : IntroViewScript;
