namespace Tidemark.Game;

/// <summary>What is in the chest of a boss. Opening it also opens the way out.</summary>
public sealed class BossChestResourceAction : BaseOfferResourceAction
{
    private const float PouringTime = 1.2f;             // seconds until the hero has the gold, in which nobody sees anything else

    [Authored] private Vfx? _vfx;
    [Authored] private UpgradeType _unlockUpgrade = UpgradeType.None;
    [Authored(Names = typeof(MissionNames))] private string _missionToUnlockUpgrade = "";      // only during this mission; always when empty
    [Authored] private AIEnemyDropBase? _specialDrop;
    [Authored(Names = typeof(MissionNames))] private string _missionForSpecialDrop = "";      // the same

    public event Action? Opened;

    /// <summary>A stone of the portal or a fossil waits in it, even if somebody has opened it before.</summary>
    public bool HoldsFind => _specialDrop is PortalStoneDrop { WasFound: false };

    /// <summary>For a chest that is found open.</summary>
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

    /// <summary>Each far island keeps pieces for the home that no shop has.</summary>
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
        HomeProductPackResource.Create(piece, Transform.Position);
    }

    private static bool IsTimeFor(string mission) => mission.Length == 0 || mission == GameSaveData.Current.CurrentTutorial;
}
