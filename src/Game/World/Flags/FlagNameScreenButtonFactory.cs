namespace Tidemark.Game;

public sealed class FlagNameScreenButtonFactory : Factory<FlagNameScreenButtonFactory, FlagNameScreenButton>;
