namespace Tidemark.Game;

/// <summary>For testers: fills building sites with the goods that they need.</summary>
public sealed class UIIslandCellManager : Component
{
    [Authored] private LoomButton _unlockButton = null!;
    [Authored] private LoomButton _unlockAll = null!;

    protected override void OnCreated()
    {
        _unlockButton.OnClick += UnlockLand;
        _unlockAll.OnClick += () => World.FindAll<LimitedResourceReceiver>().ForEach(site => site.Unlock());
    }

    private void UnlockLand()
    {
        foreach (var part in World.FindAll<IslandPart>())
        {
            if (part.GetComponentInChildren<LimitedResourceReceiver>() is { } site && GameplayConsoleWindow.IsLand(site.ProductId))
                site.Unlock();
        }
    }
}
