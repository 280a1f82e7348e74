namespace Tidemark.Engine;

/// <summary>Sprites without pictures, for worlds that are never drawn, such as in tests.</summary>
public sealed class BlankSprites : ISpriteSource
{
    public Atlas? Atlas => null;

    public Rect Find(Sprite sprite, float pixels) => default;
}
