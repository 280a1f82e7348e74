namespace Tidemark.Game;

/// <summary>Lets all models of an object shine golden.</summary>
public sealed class ResourceMaterialSet
{
    private readonly Dictionary<Model, Material[]> _materialSet = [];
    private SceneObject? _source;
    private Material? _gold;

    public bool GoldenSet
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (_materialSet.Count == 0)
                Remember();
            foreach (var (model, materials) in _materialSet)
            {
                for (var i = 0; i < materials.Length; i++)
                    model.Materials[i] = value ? _gold ?? GoldMaterial.Current : materials[i];
            }
        }
    }

    /// <param name="gold">The material while the object shines; null for the usual gold.</param>
    public void Initialize(SceneObject source, Material? gold = null) => (_source, _gold) = (source, gold);

    // Called only when something shines for the first time, as few objects ever do.
    private void Remember()
    {
        foreach (var model in _source?.GetComponentsInChildren<Model>(includeInactive: true) ?? [])
        {
            // A model without a material of its own has nothing that could be exchanged.
            if (model.Materials.Count == 0)
                model.Materials.Add(model.World.Graphics.PlainMaterial);
            _materialSet.Add(model, [.. model.Materials]);
        }
    }
}
