namespace Tidemark.Game;

/// <summary>Shows the name of an island.</summary>
public sealed class IslandName : DeferredBehaviour
{
    [Authored(IsMain = true)] private Text? _name;          // if null, found on this object
    [Authored] private bool _autoUpdate = true;             // follows each change of the name
    [Authored] private SceneObject? _plaque;                // hidden while there is no name

    private GameSaveData _save = null!;

    /// <summary>Shows the name just as the player wrote it, even if a part looks like a tag for colours.</summary>
    public void UpdateIslandName(string islandId)
    {
        if (string.IsNullOrWhiteSpace(islandId) || (_name ??= GetComponent<Text>()) is not { } label)
            return;
        label.HasTags = false;
        label.Value = IslandNames.Find(islandId);
        _plaque?.SetActive(label.Value.Length > 0);
    }

    protected override void DeferredOnEnable()
    {
        _save = GameSaveData.Current;
        if (_autoUpdate)
            _save.IslandNameUpdated += OnIslandNameUpdated;
        OnIslandNameUpdated();
    }

    protected override void DeferredOnDisable()
    {
        if (_autoUpdate)
            _save.IslandNameUpdated -= OnIslandNameUpdated;
    }

    private void OnIslandNameUpdated() => UpdateIslandName(_save.CurrentLocation);
}
