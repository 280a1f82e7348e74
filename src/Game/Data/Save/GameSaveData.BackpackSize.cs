namespace Tidemark.Game;

// How much more the backpack holds than the hero's own.
public sealed partial class GameSaveData
{
    /// <summary>What purchases add.</summary>
    public int CalculateIapExtendedBagCapacity() =>
        Math.Max(0, Settings.IapSettings.BagExtendCapacityValue) * _storePurchasesFullList.Count(Settings.IsProductExtendsBagCapacity);

    /// <summary>What backpacks, purchases and a subscription add.</summary>
    public int CalculateFullBackpackBonus()
    {
        var bonus = CalculateIapExtendedBagCapacity();
        if (Around.HasAnySubscription)
            bonus += Settings.AdditionalBackpackSize;
        if (Settings.BackpackEndlessEnable)
            return PlayerCharacterBackpack == BackpackType.Default ? bonus : bonus + Settings.BackpackAccumulatedCapacity;
        if (Around.GetBackpackOfferTime(PlayerCharacterBackpack) is not { } time)
            return bonus;
        Around.ShowExtendedCapacity(time);
        return bonus + Settings.BackpackExtendedCapacity;
    }
}
