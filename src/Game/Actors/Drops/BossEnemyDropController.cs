using System.Numerics;

namespace Tidemark.Game;

/// <summary>Pours out what a boss, or his chest, leaves behind.</summary>
public sealed class BossEnemyDropController : Singleton<BossEnemyDropController>
{
    private const float Period = 0.1f;              // seconds between two piles

    /// <param name="dropInventory">Whether a piece of equipment follows.</param>
    public void DropContents(Vector3 position, IReadOnlyList<ResourceSpawnAmount> amounts, bool dropInventory, string placement) =>
        StartRoutine(DropRoutine(position, amounts, dropInventory, placement));

    private IEnumerator<Wait> DropRoutine(Vector3 position, IReadOnlyList<ResourceSpawnAmount> amounts, bool dropInventory, string placement)
    {
        foreach (var amount in amounts)
        {
            var aside = (Vector2.One + World.Random.InCircle()) / 4;
            Resource.CreateSet(amount.ResourceType, position + new Vector3(aside.X, 0, aside.Y), amount.GetAmount(), ResourceBehaviourType.DontDestroy, placement);
            FeedbacksLibrary.Instance?.ChestOpened.Play();
            yield return Wait.Seconds(Period);
        }
        if (dropInventory)
            ResourceEnemyDropController.Instance?.DropInventory(position, placement);
    }
}
