using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows a plain rectangle as large as the box of its object.</summary>
public sealed class RectTransformMeshQuad : Renderer, IMeshSource, INeedsBox
{
    [Authored(IsMain = true)] private bool _autoInit = true;

    public Mesh? Mesh { get; private set; }

    /// <summary>To be called when the size of the box has changed.</summary>
    public void UpdateMesh()
    {
        var half = GetComponent<Box>()!.Rect.Size / 2;
        ReadOnlySpan<Vector2> corners = [-half, new(-half.X, half.Y), half, new(half.X, -half.Y)];
        var vertices = new MeshVertex[corners.Length];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = new MeshVertex { Position = new Vector3(corners[i], 0), Normal = -Vector3.UnitZ, Color = Color.White };
        HideAll();
        Mesh = new Mesh("Quad", vertices, [0, 1, 2, 2, 3, 0]);
        ShowMesh(Mesh);
    }

    protected override void OnStarted()
    {
        if (_autoInit)
            UpdateMesh();
    }
}
