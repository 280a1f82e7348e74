namespace Tidemark.Game;

public sealed partial class FeedbacksLibrary
{
    [Authored] private Feedback _purchaseItem = new();
    [Authored] private Feedback _purchaseItemDiamond = new();
    [Authored] private List<Feedback> _woodSpawn = [];
    [Authored] private List<Feedback> _stoneSpawn = [];
    [Authored] private List<Feedback> _ironSpawn = [];
    [Authored] private Feedback _grainSpawn = new();
    [Authored] private Feedback _vegetablesSpawn = new();
    [Authored] private Feedback _fruitsSpawn = new();
    [Authored] private Feedback _fishSpawn = new();
    [Authored] private Feedback _coinCollect = new();
    [Authored] private Feedback _shellCollect = new();
    [Authored] private Feedback _diamondCollect = new();
    [Authored] private Feedback _shovelUse = new();
    [Authored] private Feedback _fishingRodUse = new();
    [Authored] private List<Feedback> _hitAttack = [];
    [Authored] private List<Feedback> _criticalHitAttack = [];
    [Authored] private List<Feedback> _bipedalDeath = [];
    [Authored] private List<Feedback> _otherDeath = [];

    /// <summary>Seconds after a strong feedback during which the <see cref="BaseResourceFeedback"/> does not shake the device.</summary>
    [field: Authored] public float CollectionNegateTime { get; private set; } = 1;

    /// <summary>The feedback for goods that have none of their own.</summary>
    [field: Authored] public Feedback BaseResourceFeedback { get; private set; } = new();

    [field: Authored] public Feedback GiftProgressComplete { get; private set; } = new();
    [field: Authored] public Feedback EquipItem { get; private set; } = new();
    [field: Authored] public Feedback CantCollect { get; private set; } = new();
    [field: Authored] public Feedback WooshAttack { get; private set; } = new();
    [field: Authored] public Feedback BowRelease { get; private set; } = new();
    [field: Authored] public Feedback ArrowHit { get; private set; } = new();
    [field: Authored] public Feedback FireballAttack { get; private set; } = new();
    [field: Authored] public Feedback AcidAttack { get; private set; } = new();
    [field: Authored] public Feedback HealPlayerCharacter { get; private set; } = new();
    [field: Authored] public Feedback GetAnimal { get; private set; } = new();
    [field: Authored] public Feedback PutAnimal { get; private set; } = new();
    [field: Authored] public Feedback SetDownFurniture { get; private set; } = new();
    [field: Authored] public Feedback BuildBuilding { get; private set; } = new();
    [field: Authored] public Feedback InBoat { get; private set; } = new();
    [field: Authored] public Feedback InOutCave { get; private set; } = new();
    [field: Authored] public Feedback ChestSpawn { get; private set; } = new();
    [field: Authored] public Feedback ChestOpened { get; private set; } = new();
    [field: Authored] public Feedback OctopusTentacleRise { get; private set; } = new();
    [field: Authored] public Feedback OctopusTentacleHit { get; private set; } = new();
    [field: Authored] public Feedback TrapHit { get; private set; } = new();
    [field: Authored] public Feedback DoorButton { get; private set; } = new();
    [field: Authored] public Feedback DoorOpen { get; private set; } = new();
    [field: Authored] public Feedback DeathLoop { get; private set; } = new();
    [field: Authored] public Feedback CrystalPortalLoop { get; private set; } = new();

    public Feedback? HitAttack => Pick(_hitAttack);
    public Feedback? CriticalHitAttack => Pick(_criticalHitAttack);
    public Feedback? BipedalDeath => Pick(_bipedalDeath);
    public Feedback? OtherDeath => Pick(_otherDeath);
}
