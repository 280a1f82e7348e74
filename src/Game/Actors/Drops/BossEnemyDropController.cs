using System.Numerics;

namespace Tidemark.Game;

/// <summary>Pours out what a boss, or his chest, leaves behind.</summary>
public sealed class BossEnemyDropController : Singleton<BossEnemyDropController>
{
    private const float Period = 0.1f;              // seconds between two piles

    /// <param name="dropInventory">Whether a piece of equipment follows.</param>
    public void DropContents(Vector3 position, IReadOnlyList<ResourceSpawnAmount> amounts, bool dropInventory, string placement) =>
        StartRoutine(DropRoutine(position, Roll(amounts), dropInventory, placement, cave: null));

    /// <summary>Pours out when he has hit the ground. His cave keeps what he leaves, for whoever goes before he has taken it.</summary>
    public void DropTreasure(Vector3 position, string placement)
    {
        var (piles, cave) = (Roll(GameSettings.Instance.BossDropSpawnAmounts), CaveEnemySet.Instance);
        foreach (var (type, amount) in piles)
            cave?.KeepTreasure(type, amount, position, placement);
        this.Delayed(() => StartRoutine(DropRoutine(position, piles, dropInventory: false, placement, cave)), BossFall.ThudTime);
    }

    private static List<(ResourceType Type, int Amount)> Roll(IReadOnlyList<ResourceSpawnAmount> amounts) => [.. amounts.Select(static amount => (amount.ResourceType, amount.GetAmount()))];

    /// <param name="cave">Keeps it; none for what is lost with the level.</param>
    private IEnumerator<Wait> DropRoutine(Vector3 position, List<(ResourceType Type, int Amount)> piles, bool dropInventory, string placement, CaveEnemySet? cave)
    {
        foreach (var (type, amount) in piles)
        {
            var aside = (Vector2.One + World.Random.InCircle()) / 4;
            var place = position + new Vector3(aside.X, 0, aside.Y);
            if (cave is null)
                Resource.CreateSet(type, place, amount, ResourceBehaviourType.DontDestroy, placement);
            else
                cave.LayTreasure(type, amount, place, placement);
            FeedbacksLibrary.Instance?.ChestOpened.Play();
            yield return Wait.Seconds(Period);
        }
        if (dropInventory)
            ResourceEnemyDropController.Instance?.DropInventory(position, placement);
    }
}
