namespace Tidemark.Game;

/// <summary>The hero's house on the island, with its level on the sign.</summary>
public sealed class Home : Component
{
    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;
    [Authored] private HomeDoor _homeDoor = null!;
    [Authored] private LocalizedTextModule _levelLabel = null!;

    private GameSaveData? _save;

    protected override void OnCreated() => _resourceReceiver.Full += () => _homeDoor.IsNew = true;

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.HomeXPUpdated += ShowLevel;
        ShowLevel(_save.HomeXp);
    }

    protected override void OnDisabled() => _save?.HomeXPUpdated -= ShowLevel;

    private void ShowLevel(int xp)
    {
        var level = _save!.HomeXPLevel;
        _levelLabel.Formatter = (culture, text) => string.Format(culture, text, level);
    }
}
