namespace Tidemark.Game;

/// <summary>What is in the chest of a boss.</summary>
public sealed class BossChestResourceAction : BaseOfferResourceAction
{
    private const float PouringTime = 1.2f;             // seconds until the furniture from the chest appears; the gold comes out first
    private const float Beside = 0.8f;                  // metres from the hero to the furniture; inside the dark chest the player would not see it

    [Authored] private Vfx? _vfx;
    [Authored] private UpgradeType _unlockUpgrade = UpgradeType.None;
    [Authored(Names = typeof(MissionNames))] private string _missionToUnlockUpgrade = "";      // the chest unlocks the upgrade only during this mission; if no mission is named, always
    [Authored] private AIEnemyDropBase? _specialDrop;
    [Authored(Names = typeof(MissionNames))] private string _missionForSpecialDrop = "";      // the special drop comes only during this mission; if no mission is named, always

    public event Action? Opened;

    /// <summary>Whether a stone of the portal or a fossil waits in the chest.</summary>
    public bool HoldsFind => _specialDrop is PortalStoneDrop { WasFound: false };

    /// <summary>Raises <see cref="Opened"/> when the hero opens the chest, or comes back to the open chest.</summary>
    public void InvokeOpenEvent() => Opened?.Invoke();

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        _vfx?.Play();
        BossEnemyDropController.Instance?.DropContents(Transform.Position, GameSettings.Instance.BossChestDropSpawnAmounts, true, "boss_chest");
        InvokeOpenEvent();
        if (_unlockUpgrade != UpgradeType.None && IsTimeFor(_missionToUnlockUpgrade))
            GameSaveData.Current.UnlockUpgrade(_unlockUpgrade);
        if (_specialDrop is not null && IsTimeFor(_missionForSpecialDrop))
            _specialDrop.Drop(true);
        GiveHomePiece(GameSaveData.Current);
        AnalyticsHelper.OpenChest("boss_di_chest");
    }

    /// <summary>Gives the player a piece of furniture that no shop sells, if one is left.</summary>
    private void GiveHomePiece(GameSaveData save)
    {
        if (save.GetNextHomeProductForDropInCave() is not { Length: > 0 } piece)
            return;
        save.PurchaseHomeProduct(piece);
        save.SetIslandCaveGiftWasDroppedValue(save.LastIslandLocation, true);
        StartRoutine(ShowHomePiece(piece));
    }

    private IEnumerator<Wait> ShowHomePiece(string piece)
    {
        yield return Wait.Seconds(PouringTime);
        var hero = Location.Instance?.PlayerCharacter?.Transform.Position ?? Transform.Position;
        HomeProductPackResource.Create(piece, hero + Vectors.Direction(Transform.Position - hero) * Beside);
    }

    private static bool IsTimeFor(string mission) => mission.Length == 0 || mission == GameSaveData.Current.CurrentTutorial;
}
