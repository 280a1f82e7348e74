namespace Tidemark.Game;

// How the hero answers to changes in the save: new tools, a larger bag.
public sealed partial class PlayerCharacter
{
    private const string FirstWeapon = GameSettings.DefaultWeaponID;

    [Authored] private Vfx? _levelUpVfx;

    private GameSaveData? _save;

    public void CelebrateLevel()
    {
        Cheer();
        _levelUpVfx?.Play();
    }

    private void JoinSave()
    {
        _save = GameSaveData.Current;
        _save.UpgradeUnlocked += OnUpgradeUnlocked;
        if (_save.GetLevel(UpgradeType.PlayerAttackPower) > 0 && !_save.ContainsInventoryItem(EquipmentItemType.Weapon))
            StartRoutine(FindFirstWeapon());
        if (Location.Instance is not ({ BattleZone: true } or { BossZone: true }))
            Enemy.EnemyCountChanged += OnEnemyCountChanged;
        _save.ExtendedBagCapacityChanged += UpdateBag;
        _save.ValidateTools();
        // The hero shows no tool before he has found his axe.
        if (_save.GetLevel(UpgradeType.Axe) == 0 && !GameSurroundings.Current.IsIntroScene)
            _toolController.RemoveTool();
    }

    /// <summary>Lays the first weapon at the feet of a hero who can fight but has no weapon. Perhaps the player left the game before he took it.</summary>
    private IEnumerator<Wait> FindFirstWeapon()
    {
        // Waits until the level has put the hero into his place.
        yield return Wait.Frame;
        OnUpgradeUnlocked(UpgradeType.PlayerAttackPower);
    }

    private void LeaveSave()
    {
        _save!.UpgradeUnlocked -= OnUpgradeUnlocked;
        Enemy.EnemyCountChanged -= OnEnemyCountChanged;
        _save.ExtendedBagCapacityChanged -= UpdateBag;
    }

    private void UpdateBag()
    {
        if (GameplayData.Instance is { } data)
            _resourceCollector.ResourceStorage.SetResourceLimit((int)(GameSaveData.Current.CalculateFullBackpackBonus() + data.PlayerBag.Value));
    }

    // A new tool falls at the hero's feet. The axe is laid out by the level instead.
    private void OnUpgradeUnlocked(UpgradeType type)
    {
        switch (type)
        {
            case UpgradeType.Pickaxe or UpgradeType.Shovel or UpgradeType.FishingRod or UpgradeType.HuntTool or UpgradeType.Sickle
                or UpgradeType.SeedTool or UpgradeType.SwimmingTool or UpgradeType.TridentTool or UpgradeType.NewAxe or UpgradeType.NewPickaxe:
                ToolResource.Create(type, Transform.Position);
                break;
            case UpgradeType.Axe:
                _toolController.SelectDefaultTool();
                break;
            case UpgradeType.PlayerAttackPower when !_save!.ContainsInventoryItem(FirstWeapon):
                InventoryResource.Create(FirstWeapon, Transform.Position, "unlock_inventory", ResourceBehaviourType.DontWaste);
                break;
        }
    }

    private void OnEnemyCountChanged()
    {
        if (Enemy.ActiveEnemies.Count > 0 && !GameSurroundings.Current.IsIntroScene)
        {
            _characterHealth.ShowHealthBar();
            return;
        }
        ApplyHealth();
        _characterHealth.HidewHealthBar();
    }
}
