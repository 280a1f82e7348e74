namespace Tidemark.Game;

/// <summary>Fills in the price of the land on each <see cref="IslandPart"/>, or of all sites in the level. The hero buys them when he steps there.</summary>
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
