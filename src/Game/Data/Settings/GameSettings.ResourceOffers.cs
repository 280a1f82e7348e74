namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ResourceOfferSettings _resourceOfferSettings = new();

    public bool ResourceOfferEnabled => _resourceOfferSettings.ResourceOfferEnabled;
    public bool ResourcePackOfferEnabled => _resourceOfferSettings.ResourcePackOfferEnabled;

    /// <summary>Seconds until a cart that the player has emptied offers goods again.</summary>
    public int ResourcePackOfferCooldown => _resourceOfferSettings.ResourcePackOfferCooldown;

    public IReadOnlyList<ResourceType> ResourcePackOfferDisalbleTypes => _resourceOfferSettings.ResourcePackOfferDisalbleTypes;

    /// <summary>The ids of carts that never offer anything.</summary>
    public IReadOnlyList<string> ResourcePackOfferDisabled => _resourceOfferSettings.ResourcePackOfferDisabled;

    /// <summary>Whether a building site tells what the player lacks.</summary>
    public bool ShowResourceCollectTip => _resourceOfferSettings.ShowResourceCollectTip;

    /// <summary>A mine offers extra goods only after the player has had some of them. For the goods in this list, all that he gets counts. For others, only what the mine produces counts.</summary>
    public IReadOnlyList<ResourceType> ResourceOfferWithSpecialUnlock => _resourceOfferSettings.ResourceOfferWithSpecialUnlock;

    public ResourceOfferConfig? GetResourceOfferConfig(ResourceType type) => _resourceOfferSettings.ResourceOfferCongifs.Find(offer => offer.Type == type);

    public ResourcePackOfferConfig? GetResourcePackOfferConfig(ResourceType type) => _resourceOfferSettings.ResourcePackOfferCongifs.Find(offer => offer.Type == type);

    /// <summary>A pack of one resource. Each time the player takes it, the next one is larger.</summary>
    public class ResourcePackOfferConfig
    {
        [Authored] private List<int> _resourceOfferAmount = [];

        [field: Authored] public ResourceType Type { get; private set; } = ResourceType.None;

        /// <summary>How many pieces the pack holds. With the list 30, 10 it holds 30 at level 0, 40 at level 1, 50 at level 2, and so on.</summary>
        public int GetResourceOfferAmount(int level)
        {
            if (level < 0 || _resourceOfferAmount.Count == 0)
                return 0;
            var listed = _resourceOfferAmount.Take(level + 1).Sum(step => (long)step);
            return (int)Math.Min(int.MaxValue, listed + Math.Max(0L, level + 1L - _resourceOfferAmount.Count) * _resourceOfferAmount[^1]);
        }
    }

    /// <summary>The offer of a single resource to a player who runs short of it.</summary>
    public sealed class ResourceOfferConfig : ResourcePackOfferConfig
    {
        [field: Authored] public int ResourceOfferAvailableAfterAmount { get; private set; } = 10;
        [field: Authored] public int ResourceOfferMaxAmountInBag { get; private set; } = 20;

        /// <summary>Seconds between two offers.</summary>
        [field: Authored] public int ResourceOfferTime { get; private set; } = 60;
    }

    private sealed class ResourceOfferSettings
    {
        [field: Authored] public bool ResourceOfferEnabled { get; private set; } = true;
        [field: Authored] public List<ResourceOfferConfig> ResourceOfferCongifs { get; private set; } = [];
        [field: Authored] public bool ResourcePackOfferEnabled { get; private set; } = true;
        [field: Authored] public int ResourcePackOfferCooldown { get; private set; } = 60;
        [field: Authored] public List<ResourceType> ResourcePackOfferDisalbleTypes { get; private set; } = [];
        [field: Authored] public List<string> ResourcePackOfferDisabled { get; private set; } = [];
        [field: Authored] public bool ShowResourceCollectTip { get; private set; } = true;
        [field: Authored] public List<ResourcePackOfferConfig> ResourcePackOfferCongifs { get; private set; } = [];
        [field: Authored] public List<ResourceType> ResourceOfferWithSpecialUnlock { get; private set; } = [];
    }
}
