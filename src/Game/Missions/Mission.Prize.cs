namespace Tidemark.Game;

// What the task card promises: experience, and for some missions a chest or a bag of coins.
public sealed partial class Mission
{
    private int _experience;

    /// <summary>The experience that the card promises, including that for paying the mission's site. In another level the site is not there, so the card keeps its last number.</summary>
    private int FindExperience(MissionCondition condition) => _experience = _experience == 0 && _link is null && condition is PurchaseMissionCondition ? 0
        : Math.Max(_experience, Math.Max(GameSettings.Instance.MissionXP, Save.TutorialXP + Save.DueCaveXP + condition.Experience));

    private Sprite? FindPrize(out int amount)
    {
        amount = 0;
        foreach (var action in _additionalHideActions)
        {
            switch (action)
            {
                case SpawnOfferResourceMissionAction { Type: OfferResourceType.Chest }:
                    return ChestPrize(out amount);
                case SpawnOfferResourceMissionAction { Type: OfferResourceType.Gold }:
                    return World.Content.Find<Sprite>("CoinBag");
            }
        }
        return Condition?.WantedSite is { } site && site.Transform.Parent?.GetComponentInChildren<ProductUnlockSpawnChest>() is not null ? ChestPrize(out amount) : null;
    }

    private Sprite? ChestPrize(out int amount)
    {
        amount = GameSettings.Instance.ChestMoneyAmount;
        return World.Content.Find<Sprite>("CoinChest");
    }
}
