namespace Tidemark.Game;

// Names of storages and collectors.
public partial class ResourceStorage
{
    /// <summary>The backpack.</summary>
    public const string PlayerStorageName = "PlayerStorage";

    /// <summary>The chest whose goods the container screen shows.</summary>
    public const string ContainerStorageName = "ContainerStorage";

    public const string CrystalPortal = "CrystalPortalPurchase";
    public const string FishingRodPurchaseStorage = "FishingRodPurchase";
    public const string SwimmingToolPurchaseStorage = "SwimmingToolPurchase";

    /// <summary>If the placement of a pickup contains this, the player bought it in the store. He can take it even if his backpack is full.</summary>
    public const string UnlimitResourcePlacementMask = "IAPStore";

    public const string PlayerMask = "Player";
    public const string BoatPlayerMask = "BoatPlayer";
    public const string WorkerMask = "Worker";
    public const string EnemyMask = "Enemy";

    /// <summary>A part of the id of every piece of land that can be bought.</summary>
    public const string CellMask = "Cell";

    /// <summary>A part of the id of every monument.</summary>
    public const string MonumentMask = "Monument";
}
