namespace Tidemark.Game;

/// <summary>Shows one mesh in place of many small ones below an object.</summary>
public abstract class MergedRenderer : Renderer, IMeshSource
{
    public Mesh? Mesh { get; private set; }

    /// <summary>The models below an object, except those that stand on this component's own object.</summary>
    protected List<Model> FindSources(SceneObject root, bool includeInactive = false)
    {
        var sources = root.GetComponentsInChildren<Model>(includeInactive);
        sources.RemoveAll(source => source.SceneObject == SceneObject || !includeInactive && !source.SceneObject.IsActiveInHierarchy);
        return sources;
    }

    protected void ShowMerged(Mesh mesh, params ReadOnlySpan<Material> materials)
    {
        HideAll();
        Mesh = mesh;
        Materials.Replace(materials);
        ShowMesh(mesh);
    }
}
