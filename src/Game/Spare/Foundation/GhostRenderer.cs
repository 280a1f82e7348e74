namespace Tidemark.Game;

/// <summary>Draws a see-through copy of the models below an object.</summary>
public sealed class GhostRenderer : Component
{
    [Authored(IsMain = true)] private SceneObject _root = null!;

    private readonly List<Model> _models = [];
    private Material _material = null!;

    protected override void OnEnabled()
    {
        _models.Clear();
        _root.GetComponentsInChildren(_models, includeInactive: true);
        _material = StrokeMaterial.Find("TransparentShiluette");
    }

    protected override void OnUpdate()
    {
        foreach (var model in _models)
        {
            if (model.IsAlive() && model.Mesh is { } mesh)
                World.Graphics.DrawMesh(mesh, _material, model.Transform.LocalToWorld);
        }
    }
}
