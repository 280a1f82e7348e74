using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest in a cave, with goods chosen by chance.</summary>
public sealed class ResourceChestResourceAction : BaseOfferResourceAction
{
    private const string Placement = "resource_chest";
    private const float Pause = 0.1f;                   // seconds from one kind of goods to the next

    [Authored] private Vfx? _vfx;

    public event Action? Opened;

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        _vfx?.Play();
        // The level runs this routine, as the chest may be gone before the last kind is out.
        ((Component?)GameSession.Instance ?? this).StartRoutine(Drop(Transform.Position, Roll(Transform.Position)));
        Opened?.Invoke();
    }

    /// <summary>Chooses the goods by chance, and notes in the save that the player gets them.</summary>
    private static List<(Debt Debt, int Amount)> Roll(Vector3 position)
    {
        var piles = new List<(Debt, int)>();
        foreach (var preset in GameSettings.Instance.ResourceChestSpawnPresets)
        {
            if (preset.Chance < World.Current.Random.Value())
                continue;
            if (preset.Type == ResourceType.None)
                ResourceEnemyDropController.Instance?.DropInventory(position, Placement);
            else if (preset.GetAmount() is var amount and > 0)
                piles.Add((Paymaster.Owe(preset.Type, amount, Placement), amount));
        }
        return piles;
    }

    private static IEnumerator<Wait> Drop(Vector3 position, List<(Debt Debt, int Amount)> piles)
    {
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        foreach (var (debt, amount) in piles)
        {
            var aside = (Vector2.One + World.Current.Random.InCircle()) / 4;
            Resource.CreateSet(debt, position + new Vector3(aside.X, 0, aside.Y), amount);
            yield return Wait.Seconds(Pause);
        }
    }
}
