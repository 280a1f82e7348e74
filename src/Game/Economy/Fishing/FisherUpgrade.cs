namespace Tidemark.Game;

/// <summary>A building that teaches the player to catch a kind of fish.</summary>
public sealed class FisherUpgrade : Component
{
    [Authored] private FishResourceType _fishResourceType;
    [Authored] private LimitedResourceReceiverBase _resourceReceiver = null!;

    private int Level => GameSettings.Instance.GetFishLevel(_fishResourceType);

    /// <summary>The id of the building that teaches this level of fishing, or the next higher one.</summary>
    public static string? FindTeacher(World world, int level) =>
        world.FindAll<FisherUpgrade>(includeInactive: true).Where(upgrade => upgrade.Level >= level).MinBy(static upgrade => upgrade.Level)?._resourceReceiver.ProductId;

    protected override void OnCreated()
    {
        if (_resourceReceiver.IsFull)
            Unlock();
        else
            _resourceReceiver.Full += OnFull;
    }

    private void OnFull()
    {
        _resourceReceiver.Full -= OnFull;
        Unlock();
    }

    private void Unlock() => GameSaveData.Current.UnlockFisherLevel(Level);
}
