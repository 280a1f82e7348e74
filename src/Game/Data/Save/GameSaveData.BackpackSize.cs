namespace Tidemark.Game;

// How offers, purchases and a subscription enlarge the backpack.
public sealed partial class GameSaveData
{
    /// <summary>How many more goods the backpack holds because of purchases.</summary>
    public int CalculateIapExtendedBagCapacity() =>
        Math.Max(0, Settings.IapSettings.BagExtendCapacityValue) * _storePurchasesFullList.Count(Settings.IsProductExtendsBagCapacity);

    /// <summary>How many more goods the backpack holds because of offers, purchases and a subscription.</summary>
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
