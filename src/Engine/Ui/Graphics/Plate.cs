using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A raised plate, of which cards, buttons and small round labels are made.</summary>
public sealed class Plate : Graphic
{
    private static readonly Color ShadowColor = new(0.09f, 0.12f, 0.28f, 0.3f);

    [Authored] private float _corners = 30;
    [Authored] private Color? _edge;
    [Authored] private float _depth = 7;
    [Authored] private float _rim;
    [Authored] private Color _rimColor = Color.White;
    [Authored] private float _shine;
    [Authored] private float _shadow;

    public float Corners { get => _corners; set => Reshape(ref _corners, value); }

    /// <summary>The colour of the lower edge; none for a flat plate.</summary>
    public Color? Edge { get => _edge; set => Reshape(ref _edge, value); }

    /// <summary>How much of the edge is seen below the face.</summary>
    public float Depth { get => _depth; set => Reshape(ref _depth, value); }

    /// <summary>How far the face has sunk under a finger.</summary>
    public float Sunk { get; set => Reshape(ref field, value); }

    /// <summary>The width of the line around the plate.</summary>
    public float Rim { get => _rim; set => Reshape(ref _rim, value); }
    public Color RimColor { get => _rimColor; set => Reshape(ref _rimColor, value); }

    /// <summary>How much white is mixed into the top of the face, from 0 to 1.</summary>
    public float Shine { get => _shine; set => Reshape(ref _shine, value); }

    /// <summary>How much white is mixed into the whole face, for example under the mouse.</summary>
    public float Light { get; set => Reshape(ref field, value); }

    /// <summary>How far down the shadow falls; the further, the softer it is.</summary>
    public float Shadow { get => _shadow; set => Reshape(ref _shadow, value); }

    protected override void Build(UiMesh mesh)
    {
        var place = Box.Rect;
        if (Shadow > 0)
            mesh.AddBox(Move(place, -Shadow), Corners, ShadowColor, Shadow * 1.6f);
        var corners = Corners;
        place = place with { Max = place.Max - new Vector2(0, Sunk) };
        if (Rim > 0)
        {
            mesh.AddBox(place, corners, RimColor);
            place = new Rect(place.Min + new Vector2(Rim), place.Max - new Vector2(Rim));
            corners = MathF.Max(0, corners - Rim);
        }
        if (Edge is { } edge)
        {
            mesh.AddBox(place, corners, edge);
            place = place with { Min = place.Min + new Vector2(0, MathF.Max(0, Depth - Sunk)) };
        }
        var face = Color.Lerp(Color, Color.White, Light);
        mesh.AddBox(place, corners, face, Color.Lerp(face, Color.White, Shine));
    }

    private static Rect Move(Rect place, float up) => new(place.Min + new Vector2(0, up), place.Max + new Vector2(0, up));
}
