using System.Numerics;

namespace Tidemark.Game;

/// <summary>Merges the models below an object into one mesh with one material. Objects with the same mesh id may share the mesh, so they need the same parts.</summary>
public sealed class RuntimeMeshCombiner : MergedRenderer
{
    [Authored(IsMain = true)] private SceneObject _meshFiltersRoot = null!;
    [Authored] private string _meshId = "";
    [Authored] private TriggerType _triggerType;

    private List<Model>? _sources;
    private Material? _originalMaterial;

    public enum TriggerType
    {
        Manual = 0,
        OnAwake = 1,
        OnStart = 2,
    }

    /// <summary>Materials for the merged mesh, in place of the one that its parts have.</summary>
    public Material[]? MaterialsOverride
    {
        get;
        set
        {
            field = value;
            if (Mesh is { } mesh)
                ShowMerged(mesh, Chosen);
        }
    }

    private Material[] Chosen => MaterialsOverride ?? (_originalMaterial is null ? [] : [_originalMaterial]);

    /// <param name="meshId">A name for the merged mesh; empty for the one from the content.</param>
    /// <param name="useCache">Whether an earlier mesh of that name may be used.</param>
    public void Combine(string meshId = "", bool useCache = false)
    {
        var id = string.IsNullOrEmpty(meshId) ? _meshId : meshId;
        // Hidden parts are listed too, so that a part has the same index in all objects that share the mesh.
        _sources ??= FindSources(_meshFiltersRoot, includeInactive: true);
        var cache = World.State<MergedMeshes>();
        if (!useCache || id.Length == 0 || !cache.TryGetValue(id, out var merged))
        {
            merged = Merge(id);
            if (id.Length > 0)
                cache[id] = merged;
        }
        for (var i = 0; i < _sources.Count; i++)
            _sources[i].Enabled = merged.StaysOn[i];
        _originalMaterial = merged.Material;
        ShowMerged(merged.Mesh, Chosen);
    }

    protected override void OnCreated()
    {
        if (_triggerType == TriggerType.OnAwake)
            Combine();
    }

    protected override void OnStarted()
    {
        if (_triggerType == TriggerType.OnStart)
            Combine();
    }

    private MergedMesh Merge(string name)
    {
        var merger = new MeshMerger();
        var staysOn = new bool[_sources!.Count];
        Material? material = null;
        Matrix4x4.Invert(Transform.LocalToWorld, out var toLocal);
        for (var i = 0; i < staysOn.Length; i++)
        {
            var source = _sources[i];
            staysOn[i] = !IsShown(source);
            if (staysOn[i] || source.Mesh is not { } mesh)
                continue;
            for (var slot = 0; slot < mesh.Slots.Length; slot++)
                merger.Add(mesh, slot, source.Transform.LocalToWorld * toLocal);
            material ??= source.Materials.Count > 0 ? source.Materials[0] : null;
        }
        merger.EndSlot();
        return new MergedMesh(merger.Build(name), material, staysOn);
    }

    private bool IsShown(Model part)
    {
        for (var level = part.Transform; level is not null && level != _meshFiltersRoot.Transform; level = level.Parent)
        {
            if (!level.SceneObject.IsActive)
                return false;
        }
        return true;
    }

    /// <param name="StaysOn">For each part, whether it was hidden and so is missing in the merged mesh.</param>
    private sealed record MergedMesh(Mesh Mesh, Material? Material, bool[] StaysOn);

    private sealed class MergedMeshes : Dictionary<string, MergedMesh>;
}
