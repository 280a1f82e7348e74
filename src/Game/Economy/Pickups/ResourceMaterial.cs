namespace Tidemark.Game;

/// <summary>Lets a pickup shine golden, but not its outline.</summary>
internal sealed class ResourceMaterial(Renderer renderer, int flashMaterialIndex)
{
    private readonly Material[] _materials = [.. renderer.Materials];

    public bool GoldenSet
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            for (var i = 0; i < _materials.Length; i++)
                renderer.Materials[i] = value && i != flashMaterialIndex ? GoldMaterial.Goods : _materials[i];
        }
    }
}
