namespace Tidemark.Engine;

/// <summary>Draws signs and the pictures of models into an atlas.</summary>
public interface ISpriteSource
{
    /// <summary>The atlas that holds the pictures; null where nothing is drawn.</summary>
    Atlas? Atlas { get; }

    /// <summary>The part of the texture, from 0 to 1, that shows the sprite. A picture that takes long to make appears there later.</summary>
    /// <param name="pixels">How wide the sprite is on the screen.</param>
    Rect Find(Sprite sprite, float pixels);
}
