using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private BackpackSettings _backpackSettings = new();

    /// <summary>Seconds for which the hero keeps a backpack that he was offered. This counts only if <see cref="BackpackEndlessEnable"/> is off.</summary>
    public int BackpackOfferTime => _backpackSettings.BackpackOfferTime;

    public int BackpackCooldownTime => _backpackSettings.BackpackCooldownTime;
    public int BackpackExtendedCapacity => _backpackSettings.BackpackExtendedCapacity;
    public int BackpackAdditionalExtendedCapacity => _backpackSettings.BackpackAdditionalExtendedCapacity;
    public BackpackType FirstBackpackOfferType => _backpackSettings.FirstBackpackOfferType;

    /// <summary>Whether the hero keeps backpacks for good.</summary>
    public bool BackpackEndlessEnable => _backpackSettings.BackpackEndlessEnable;

    public IReadOnlyList<BackpackType> BackpackOrder => _backpackSettings.BackpackOrder;

    /// <summary>How much more the hero carries thanks to his backpacks so far.</summary>
    public int BackpackAccumulatedCapacity
    {
        get
        {
            if (!BackpackEndlessEnable || GameSaveData.Instance is not { } save)
                return 0;
            var older = save.PlayerBackpackGetSkinCount;
            // Backpacks from an older save count as a single one, but keep the room that they gave.
            if (older > 0 && save.NewPlayerBackpackGetSkinCount == 0)
                save.NewPlayerBackpackGetSkinCount = 1;
            var capacity = older > 0 ? BackpackExtendedCapacity + BackpackAdditionalExtendedCapacity * (older - 1) : 0;
            for (var level = older > 0 ? 1 : 0; level < save.NewPlayerBackpackGetSkinCount; level++)
                capacity += GetBackpackExtendedCapacityStep(level);
            return capacity;
        }
    }

    public BackpackType GetCharacterBagType(string bagId) => _backpackSettings.BagIds.Find(bag => bag.BagID == bagId)?.BagType ?? BackpackType.Default;

    /// <summary>How much more the hero carries with the next backpack.</summary>
    /// <param name="level">How many backpacks the player already has.</param>
    public int GetBackpackExtendedCapacityStep(int level) => _backpackSettings.BagExtendedCapacityLevels.FindLast(step => step.Level <= level)?.Capacity ?? 0;

    public Sprite? GetBackPackOfferIcon(BackpackType type) => GetBackpackVisual(type)?.Icon;
    public Sprite? GetBackPackOfferIconSmall(BackpackType type) => GetBackpackVisual(type)?.IconSmall;
    public BackpackVisual? GetBackpackVisual(BackpackType type) => _backpackSettings.BackpackVisual.Find(backpack => backpack.Type == type);

    public sealed class BackpackVisual
    {
        [Authored] private Sprite? _icon;
        [Authored] private Sprite? _iconSmall;
        [Authored(Names = typeof(TextNames))] private string? _nameKey;

        [field: Authored(IsMain = true)] public BackpackType Type { get; private set; }
        public string NameKey => _nameKey ??= (Type + "Backpack").ToLowerInvariant() + "_name_key";
        public Sprite? Icon => _icon ??= World.Current.Content.Find<Sprite>(Type + "Backpack");
        public Sprite? IconSmall => _iconSmall ?? Icon;
    }

    private sealed class BagIdTypeConfig
    {
        [field: Authored] public string BagID { get; private set; } = "";
        [field: Authored] public BackpackType BagType { get; private set; }
    }

    private sealed class BagLevelExtendedCapacity
    {
        [field: Authored] public int Level { get; private set; }
        [field: Authored] public int Capacity { get; private set; }
    }

    private sealed class BackpackSettings
    {
        [field: Authored, JsonIgnore] public List<BackpackVisual> BackpackVisual { get; private set; } = [];
        [field: Authored] public int BackpackOfferTime { get; private set; } = 60;
        [field: Authored] public int BackpackCooldownTime { get; private set; } = 120;
        [field: Authored] public int BackpackExtendedCapacity { get; private set; } = 50;
        [field: Authored] public int BackpackAdditionalExtendedCapacity { get; private set; } = 100;
        [field: Authored] public List<BagLevelExtendedCapacity> BagExtendedCapacityLevels { get; private set; } = [];
        [field: Authored] public BackpackType FirstBackpackOfferType { get; private set; } = BackpackType.Unicorn;
        [field: Authored] public bool BackpackEndlessEnable { get; private set; } = true;
        [field: Authored] public List<BagIdTypeConfig> BagIds { get; private set; } = [];
        [field: Authored] public List<BackpackType> BackpackOrder { get; private set; } = [];
    }
}
