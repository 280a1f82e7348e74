namespace Tidemark.Game;

public sealed class AnimalControlButtonFactory : Factory<AnimalControlButtonFactory, AnimalControlButton>;
