using System.Numerics;

namespace Tidemark.Game;

/// <summary>A chest in a cave, with a little of everything by chance.</summary>
public sealed class ResourceChestResourceAction : BaseOfferResourceAction
{
    private const string Placement = "resource_chest";
    private const float Pause = 0.1f;                   // seconds from one kind to the next

    [Authored] private Vfx? _vfx;

    public event Action? Opened;

    public override void Initialize(UpgradeType upgradeType) { }

    public override void OnCollected()
    {
        _vfx?.Play();
        // The level sees to it, as the chest may be gone before the last kind is out.
        ((Component?)GameSession.Instance ?? this).StartRoutine(Drop(Transform.Position));
        Opened?.Invoke();
    }

    private static IEnumerator<Wait> Drop(Vector3 position)
    {
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        foreach (var preset in GameSettings.Instance.ResourceChestSpawnPresets)
        {
            if (preset.Chance < World.Current.Random.Value())
                continue;
            Drop(preset, position);
            yield return Wait.Seconds(Pause);
        }
    }

    private static void Drop(ResourceChestSpawnPreset preset, Vector3 position)
    {
        if (preset.Type == ResourceType.None)
        {
            ResourceEnemyDropController.Instance?.DropInventory(position, Placement);
            return;
        }
        var aside = (Vector2.One + World.Current.Random.InCircle()) / 4;
        Resource.CreateSet(preset.Type, position + new Vector3(aside.X, 0, aside.Y), preset.GetAmount(), ResourceBehaviourType.DontDestroy, Placement);
    }
}
