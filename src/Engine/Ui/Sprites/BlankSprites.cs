namespace Tidemark.Engine;

/// <summary>Takes the place of the sprites where nothing is drawn.</summary>
public sealed class BlankSprites : ISpriteSource
{
    public Atlas? Atlas => null;

    public Rect Find(Sprite sprite, float pixels) => default;
}
