namespace Tidemark.Game;

/// <summary>For testers: gives the player tools and skills.</summary>
public sealed class UIUpgradeController : Component
{
    [Authored] private UpgradeTypeSelector _typeSelector = null!;
    [Authored] private LoomButton _unlockButton = null!;
    [Authored] private LoomButton _unlockAllButton = null!;

    public void UnlockAll() => GameplayConsoleWindow.UnlockAllUpgrades();

    protected override void OnCreated()
    {
        _unlockButton.OnClick += () => GameplayConsoleWindow.UnlockUpgrade(_typeSelector.Value);
        _unlockAllButton.OnClick += UnlockAll;
    }
}
