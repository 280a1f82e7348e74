namespace Tidemark.Game;

/// <summary>Hands out small faces.</summary>
public sealed class EmojiFactory : Factory<EmojiFactory, Emoji>;
