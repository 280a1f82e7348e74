namespace Tidemark.Game;

/// <summary>A pack of coins, tickets, gold or scrolls.</summary>
public sealed class IAPStoreCoinSettings
{
    /// <summary>The pack can grow as the player completes missions. These are its next amounts, after the one in <see cref="Reward"/>.</summary>
    [Authored] private List<int> _amountSteps = [];

    [field: Authored(Names = typeof(StoreProductNames))] public string ProductId { get; private set; } = "";
    [field: Authored] public StoreScreenRewardSettings Reward { get; private set; }

    /// <summary>How many videos the player must watch for the pack.</summary>
    [field: Authored] public int NeedVideoTimes { get; private set; }

    public string ProductName => GameSurroundings.Current.GetText($"iap_{ProductId}_key");

    public StoreScreenRewardSettings GetRewardForCurrentStep() => GetRewardForStep(GameSaveData.Instance?.StoreScreenRewardStep ?? 0);

    public StoreScreenRewardSettings GetRewardForStep(int step)
    {
        var index = Math.Min(step, _amountSteps.Count) - 1;
        return index < 0 ? Reward : Reward with { Amount = _amountSteps[index] };
    }
}
