namespace Tidemark.Game;

/// <summary>Merges the models below an object into one mesh with a part for each material.</summary>
public class StaticBatch : MergedRenderer
{
    [Authored(IsMain = true)] private SceneObject _sourcesRoot = null!;

    protected virtual string MeshName => "StaticBatch";

    /// <summary>Merges the models on active objects. To be called again when some of these objects have been switched on or off.</summary>
    public void Batch()
    {
        var buffer = new StaticBatchBuffer();
        foreach (var source in FindSources(_sourcesRoot))
        {
            buffer.Add(source, Transform);
            source.Enabled = false;
        }
        ShowMerged(buffer.Combine(MeshName), [.. buffer.GetMaterials()]);
    }
}
