namespace Tidemark.Game;

/// <summary>A building that teaches the player to catch a kind of fish.</summary>
public sealed class FisherUpgrade : Component
{
    [Authored] private FishResourceType _fishResourceType;
    [Authored] private LimitedResourceReceiverBase _resourceReceiver = null!;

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

    private void Unlock() => GameSaveData.Current.UnlockFisherLevel(GameSettings.Instance.GetFishLevel(_fishResourceType));
}
