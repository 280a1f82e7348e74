namespace Tidemark.Game;

/// <summary>Tells that the storehouse is full, so that the settlers rest.</summary>
public sealed class MessageInfoHandlerWorker : MessageInfoHandler
{
    [Authored] private Sprite? _icon;

    private ResourceStorageContainer? _storehouse;
    private string _commonStorageName = "";

    protected override MessageInfoData MessageInfoData => new() { DescriptionKey = "storehouse_full_key", Icon = _icon };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _commonStorageName = Location.Instance?.CommonStorageName ?? "";
        if (_commonStorageName.Length == 0)
            return;
        _storehouse = GameSaveData.Current.GetStorage(_commonStorageName);
        _storehouse.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDisabled()
    {
        _storehouse?.ResourceUpdated -= OnResourceUpdated;
        _storehouse = null;
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_storehouse is null || !GameSaveData.Current.IsStorageFull(_commonStorageName))
            return;
        // If the backpack is full too, the player reads of that instead: he has come to take something out of the storehouse.
        if (GameSaveData.Current.Backpack is var backpack && backpack.ResourcesTotal >= backpack.ResourcesLimit)
            UIInventoryButton.Instance?.HaveNoPlace();
        else
            ShowMessage(MessageInfoType.Base);
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (!GameSaveData.Current.IsStorageFull(_commonStorageName))
            HideMessage();
    }
}
