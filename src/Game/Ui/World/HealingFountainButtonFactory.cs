namespace Tidemark.Game;

public sealed class HealingFountainButtonFactory : Factory<HealingFountainButtonFactory, HealingFountainButton>;
