using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A sprite or, without one, a plain box with round corners.</summary>
public class Image : Graphic
{
    [Authored(IsMain = true)] private Sprite? _sprite;
    [Authored] private float _corners;
    [Authored] private ImageFill _fill;
    [Authored] private float _amount = 1;
    [Authored] private bool _keepsAspect = true;

    public Sprite? Sprite { get => _sprite; set => Reshape(ref _sprite, value); }

    /// <summary>The radius of the corners of a plain box; large ones make it round.</summary>
    public float Corners { get => _corners; set => Reshape(ref _corners, value); }

    public ImageFill Fill { get => _fill; set => Reshape(ref _fill, value); }

    /// <summary>The part that <see cref="Fill"/> shows, from 0 to 1.</summary>
    public float Amount { get => _amount; set => Reshape(ref _amount, Math.Clamp(value, 0, 1)); }

    /// <summary>Whether a sprite stays square in a box that is not.</summary>
    public bool KeepsAspect { get => _keepsAspect; set => Reshape(ref _keepsAspect, value); }

    protected override Texture? Texture => Sprite is null ? null : World.Platform.Sprites.Atlas?.Texture;

    protected override void Build(UiMesh mesh)
    {
        var place = Box.Rect;
        if (Fill != ImageFill.Whole && Amount <= 0)
            return;
        if (Sprite is null)
        {
            BuildBox(mesh, place);
            return;
        }
        if (KeepsAspect)
        {
            var half = new Vector2(MathF.Min(place.Width, place.Height) / 2);
            place = new Rect(place.Center - half, place.Center + half);
        }
        var texture = World.Platform.Sprites.Find(Sprite, place.Width * PixelsPerUnit);
        if (Fill == ImageFill.Ring)
            mesh.AddPie(place, texture, Amount, Color);
        else
            mesh.AddQuad(Cut(place), Cut(texture), Color);
    }

    private void BuildBox(UiMesh mesh, Rect place)
    {
        if (Fill == ImageFill.Ring)
        {
            mesh.AddPie(place, Corners, Amount, Color);
            return;
        }
        // A bar with round ends is never shorter than its two ends.
        var least = Vector2.Min(place.Size, new Vector2(2 * Corners));
        var cut = Cut(place);
        mesh.AddBox(cut with { Max = Vector2.Max(cut.Max, place.Min + least) }, Corners, Color);
    }

    private Rect Cut(Rect whole) => Fill switch
    {
        ImageFill.Bar => whole with { Max = new Vector2(whole.Min.X + whole.Width * Amount, whole.Max.Y) },
        ImageFill.UprightBar => whole with { Max = new Vector2(whole.Max.X, whole.Min.Y + whole.Height * Amount) },
        _ => whole,
    };
}
