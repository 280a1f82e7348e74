namespace Tidemark.Game;

/// <summary>The drowned hall, with a button in the moonlight.</summary>
public sealed class Intro3Script : IntroViewScript;
