using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Shows any texture, such as what a camera draws.</summary>
public class Picture : Graphic
{
    private Texture? _shown;
    private Rect _part = new(Vector2.Zero, Vector2.One);

    public Texture? Shown { get => _shown; set => Reshape(ref _shown, value); }

    /// <summary>The part of the texture to show, from 0 to 1.</summary>
    public Rect Part { get => _part; set => Reshape(ref _part, value); }

    protected override Texture? Texture => _shown;

    protected override void Build(UiMesh mesh) => mesh.AddQuad(Box.Rect, Part, Color);
}
