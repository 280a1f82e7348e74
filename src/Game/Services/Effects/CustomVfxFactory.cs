namespace Tidemark.Game;

/// <summary>Hands out the effects of the game.</summary>
public sealed class CustomVfxFactory : TypedFactory<CustomVfxFactory, CustomVfx, CustomVfxType>;
