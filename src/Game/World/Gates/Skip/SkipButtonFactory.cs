namespace Tidemark.Game;

public sealed class SkipButtonFactory : Factory<SkipButtonFactory, SkipButton>;
