using System.Numerics;

namespace Tidemark.Game;

/// <summary>An image that lays its sprite over a shape of its own, such as a star.</summary>
public abstract class BaseSpriteImage : Graphic
{
    private static readonly PropertyId MainTexture = "_MainTex";

    [Authored(IsMain = true)] private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite != value)
                SetSprite(value);
        }
    }

    /// <summary>A picture that belongs to the material itself is used instead of the sprite.</summary>
    protected override Texture? Texture =>
        Material?.Values.TryGet(MainTexture, out Texture? own) == true ? own : _sprite is null ? null : World.Platform.Sprites.Atlas?.Texture;

    /// <summary>How many units wide the whole sprite is shown. Its picture is made for this width, so that it is sharp.</summary>
    protected virtual float SpriteWidth => MathF.Max(Box.Rect.Width, Box.Rect.Height);

    /// <summary>Where the sprite lies in its texture, from 0 to 1; empty without a sprite.</summary>
    /// <param name="fixBounds">Leaves out half a pixel on each side. Otherwise the next sprite in the texture would show where the edge is stretched.</param>
    protected Rect GetOuterUvRect(bool fixBounds)
    {
        if (_sprite is null)
            return default;
        var place = Find(_sprite);
        if (!fixBounds || Texture is not { } texture)
            return place;
        var half = new Vector2(0.5f) / new Vector2(texture.Width, texture.Height);
        return new Rect(place.Min + half, place.Max - half);
    }

    /// <summary>Turns a point of the sprite, from 0 to 1, into the point of its texture.</summary>
    protected static Vector2 GetAbsoluteUvFromRelated(Rect outer, Vector2 related) => outer.Min + outer.Size * related;

    /// <inheritdoc cref="GetAbsoluteUvFromRelated(Rect, Vector2)"/>
    protected static Vector2 GetAbsoluteUvFromRelated(Rect outer, float u, float v) => GetAbsoluteUvFromRelated(outer, new Vector2(u, v));

    /// <inheritdoc cref="GetAbsoluteUvFromRelated(Rect, Vector2)"/>
    protected Vector2 GetAbsoluteUvFromRelated(Vector2 related) => _sprite is null ? related : GetAbsoluteUvFromRelated(GetOuterUvRect(false), related);

    protected virtual void SetSprite(Sprite? sprite)
    {
        _sprite = sprite;
        MarkShape();
        MarkMaterial();
    }

    protected Rect Find(Sprite sprite) => World.Platform.Sprites.Find(sprite, SpriteWidth * PixelsPerUnit);

    /// <inheritdoc cref="GetOuterUvRect" path="/param"/>
    private protected SpriteShape Begin(UiMesh mesh, bool fixBounds = false)
    {
        // Without a sprite the shape shows the whole picture of its material.
        var outer = _sprite is null && !fixBounds ? new Rect(Vector2.Zero, Vector2.One) : GetOuterUvRect(fixBounds);
        return new SpriteShape(mesh, outer, Texture is null, Color);
    }
}
