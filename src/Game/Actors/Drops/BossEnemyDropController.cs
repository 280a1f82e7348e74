using System.Numerics;

namespace Tidemark.Game;

/// <summary>Pours out what a boss or his chest leaves behind. The goods belong to the player even before he picks them up.</summary>
public sealed class BossEnemyDropController : Singleton<BossEnemyDropController>
{
    private const float Period = 0.1f;              // seconds between two piles

    /// <param name="dropInventory">Whether a piece of equipment comes out, too.</param>
    public void DropContents(Vector3 position, IReadOnlyList<ResourceSpawnAmount> amounts, bool dropInventory, string placement)
    {
        if (dropInventory)
            ResourceEnemyDropController.Instance?.DropInventory(position, placement);
        StartRoutine(DropRoutine(position, Owe(amounts, placement)));
    }

    /// <summary>Pours out the treasure of a boss when he has hit the ground.</summary>
    public void DropTreasure(Vector3 position, string placement)
    {
        var piles = Owe(GameSettings.Instance.BossDropSpawnAmounts, placement);
        this.Delayed(() => StartRoutine(DropRoutine(position, piles)), BossFall.ThudTime);
    }

    private static List<(Debt Debt, int Amount)> Owe(IReadOnlyList<ResourceSpawnAmount> amounts, string placement) =>
        [.. amounts.Select(static amount => (amount.ResourceType, Amount: amount.GetAmount())).Select(pile => (Paymaster.Owe(pile.ResourceType, pile.Amount, placement), pile.Amount))];

    private IEnumerator<Wait> DropRoutine(Vector3 position, List<(Debt Debt, int Amount)> piles)
    {
        foreach (var (debt, amount) in piles)
        {
            var aside = (Vector2.One + World.Random.InCircle()) / 4;
            Resource.CreateSet(debt, position + new Vector3(aside.X, 0, aside.Y), amount);
            FeedbacksLibrary.Instance?.ChestOpened.Play();
            yield return Wait.Seconds(Period);
        }
    }
}
