namespace Tidemark.Game;

/// <summary>For testers: takes the hero to another level.</summary>
public sealed class UILevelController : Component
{
    [Authored] private UILevelSelector _levelSelector = null!;
    [Authored] private LoomButton _goButton = null!;

    protected override void OnCreated()
    {
        _levelSelector.Selector.Options = [.. GameSettings.Instance.DebugLevels];
        _levelSelector.Value = GameSaveData.Current.CurrentLocation;
        _levelSelector.Selector.Refresh();
        _goButton.OnClick += Go;
    }

    private void Go()
    {
        if (GameManager.Instance is not { } game)
            return;
        game.CurrentLevelName = _levelSelector.Value;
        game.RestartLevel(showTransition: true);
    }
}
