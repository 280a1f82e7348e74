namespace Tidemark.Game;

/// <summary>Asks the player to furnish his home until it reaches a level. The ids of such missions contain <see cref="UpgradeHomeMissionMask"/>.</summary>
public sealed class UpgradeHomeMissionCondition : MissionCondition
{
    public const string UpgradeHomeMissionMask = "UpgradeHome";

    [Authored(IsMain = true)] private int _upgradeToLevel;


    public override bool NeedsSweptRoom => true;
    public override int DescriptionTargetValue => _upgradeToLevel;
    public override (int Done, int All)? BegunParts => (Save.HomeXp, WantedXp);

    private int WantedXp => field > 0 ? field : field = Math.Max(1, GameSettings.Instance.GetHomeXPForLevel(_upgradeToLevel - 1));

    /// <summary>Any number of coins may be needed, as the player chooses what furniture he buys.</summary>
    public override int MissingCoins => WasPerformed ? 0 : int.MaxValue;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        HomeRoomSet.Instance is null ? GetCameraFocusByName("Home") ?? defaultTarget : Follow(FindStand);

    protected override void OnInitialize()
    {
        Save.HomeXPUpdated += OnHomeXPUpdated;
        OnHomeXPUpdated(Save.HomeXp);
    }

    protected override void OnDeInitialize() => Save.HomeXPUpdated -= OnHomeXPUpdated;

    /// <summary>Where the player gets his next piece of furniture. While he still has one to place, a hand points at that instead.</summary>
    private Transform? FindStand(Transform? present)
    {
        if (Save.FindHomeProductToPlace() is not null)
            return null;
        var (best, lowest) = ((HomeShopPlace?)null, int.MaxValue);
        foreach (var stand in World.FindAll<HomeShopPlace>())
        {
            if (stand.Price is { } price && price < lowest)
                (best, lowest) = (stand, price);
            else if (best is null && stand.CanBeFilled)
                best = stand;
        }
        return best?.Transform;
    }

    private void OnHomeXPUpdated(int xp)
    {
        if (Save.HomeXPLevel >= _upgradeToLevel)
            CurrentValue = 1;
    }
}
