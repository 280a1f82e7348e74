using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows where characters can walk.</summary>
public sealed class NavMeshViewer : Component
{
    private const double RefreshTime = 1;               // seconds

    [Authored] private Material? _material;
    [Authored] private Vector3 _offset = new(0, 0.05f, 0);
    [Authored] private Color _walkableColor = Color.White;
    [Authored] private Color _nonWalkableColor = Color.Black;
    [Authored] private Color _unknownColor = Color.White;

    private readonly List<Vector3> _corners = [];
    private readonly List<int> _areas = [];
    private Mesh? _mesh;
    private double _builtAt;

    public Vector3 Offset { get => _offset; set => _offset = value; }

    protected override void OnEnabled() => _mesh = null;

    protected override void OnLateUpdate()
    {
        if (_material is null)
            return;
        if (_mesh is null || World.Clock.UnscaledTime - _builtAt > RefreshTime)
            Build();
        if (_mesh is { Vertices.Length: > 0 })
            World.Graphics.DrawMesh(_mesh, _material, Matrix4x4.CreateTranslation(_offset));
    }

    private void Build()
    {
        _builtAt = World.Clock.UnscaledTime;
        var before = _corners.Count;
        _corners.Clear();
        _areas.Clear();
        World.Navigation.FindTriangles(_corners, _areas);
        if (_mesh is not null && _corners.Count == before)
            return;
        var vertices = new MeshVertex[_corners.Count];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = new MeshVertex { Position = _corners[i], Normal = Vector3.UnitY, Color = ColorOf(_areas[i / 3]) };
        _mesh = new Mesh(nameof(NavMeshViewer), vertices, [.. Enumerable.Range(0, vertices.Length).Select(index => (uint)index)]);
    }

    private Color32 ColorOf(int area) => area switch
    {
        0 => _walkableColor,
        1 => _nonWalkableColor,
        _ => _unknownColor,
    };
}
