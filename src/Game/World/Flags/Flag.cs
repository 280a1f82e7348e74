namespace Tidemark.Game;

/// <summary>The flag of an island: a cloth, a pattern on it and an emblem in the middle.</summary>
public sealed class Flag : DeferredBehaviour
{
    [Authored] private MaskedImage _back = null!;
    [Authored] private MaskedImage _emblem = null!;
    [Authored] private MaskedImage _pattern = null!;
    [Authored] private bool _autoUpdate = true;             // shows the flag of the island where the player is

    private FlagDataContainer? _flagData;
    private GameSaveData _save = null!;

    public void Initialize(FlagDataContainer? flagData) => UpdateFlag(flagData);

    /// <param name="flagData">The new design. Without one the flag stays as it is.</param>
    public void UpdateFlag(FlagDataContainer? flagData)
    {
        if (flagData is null)
            return;
        _flagData = flagData;
        UpdateFlag();
    }

    public void UpdateFlag()
    {
        if (_flagData is null)
            return;
        var settings = GameSettings.Instance;
        Paint(_back, settings.GetVavazovoColorOrDefault(_flagData.FlagColorType));
        Paint(_pattern, settings.GetVavazovoColorOrPatternDefault(_flagData.FlagPatternColorType));
        _pattern.Mask = settings.GetVavazovoPatternOrDefault(_flagData.FlagPatternType)?.View;
        _pattern.SceneObject.SetActive(_pattern.Mask is not null);
        Paint(_emblem, settings.GetVavazovoColorOrEmblemDefault(_flagData.FlagEmblemColorType));
        _emblem.Mask = settings.GetVavazovoEmblemOrDefault(_flagData.FlagEmblemType)?.View;
    }

    protected override void DeferredOnEnable()
    {
        if (!_autoUpdate)
            return;
        _save = GameSaveData.Current;
        _save.FlagUpdated += OnFlagUpdated;
        OnFlagUpdated();
    }

    protected override void DeferredOnDisable()
    {
        if (_autoUpdate)
            _save.FlagUpdated -= OnFlagUpdated;
    }

    private static void Paint(MaskedImage part, GameSettings.VavazovoColor? color)
    {
        if (color is not null)
            (part.Color, part.Sprite) = (color.Color, color.Sprite);
    }

    // Only the islands of the chart have flags.
    private void OnFlagUpdated()
    {
        if (GameSettings.Instance.IslandMapContainers.Any(island => island.LevelName == _save.CurrentLocation))
            UpdateFlag(_save.GetIslandFlagData(_save.CurrentLocation));
    }
}
