using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private MonumentSettings _monumentSettings = new();

    public IReadOnlyList<ProductBoost> ProductBoosts => _monumentSettings.ProductBoosts;

    public bool HasProductBoost(string id) => GetProductBoost(id) is not null;
    public ProductBoost? GetProductBoost(string id) => _monumentSettings.ProductBoosts.Find(boost => boost.Id == id);
    public ProductBoost? GetProductBoost(MonumentType type) => _monumentSettings.ProductBoosts.Find(boost => boost.Type == type);

    public ProductBoostMonumentVisual? GetProductBoostMonumentVisual(MonumentType type) =>
        _monumentSettings.ProductBoostMonumentVisual.Find(monument => monument.Type == type);

    public sealed class ProductBoostMonumentVisual
    {
        [field: Authored] public MonumentType Type { get; private set; } = MonumentType.None;
        [field: Authored] public Sprite? Icon { get; private set; }
        [field: Authored] public Sprite? SmallIcon { get; private set; }
    }

    private sealed class MonumentSettings
    {
        [field: Authored, JsonIgnore] public List<ProductBoostMonumentVisual> ProductBoostMonumentVisual { get; private set; } = [];
        [field: Authored] public List<ProductBoost> ProductBoosts { get; private set; } = [];
    }
}
