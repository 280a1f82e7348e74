namespace Tidemark.Game;

/// <summary>Hands out the small faces that rise over heads.</summary>
public sealed class EmojiFactory : Factory<EmojiFactory, Emoji>;
