namespace Tidemark.Game;

/// <summary>Sells the blueprints of a laboratory. The screen closes after a purchase, as the player can go and build.</summary>
public sealed class ResearchLabScreen : TrackScreen<ResearchLabScreen, ResearchLabScreen.Parameters, ResearchLabBlueprintItemView>
{
    [Authored] private Image _keeper = null!;
    [Authored] private LocalizedTextModule _title = null!;

    private IReadOnlyList<SettlementResearchLabBlueprint> _blueprints = [];
    private GameSaveData? _save;

    protected override void OnLoaded(Parameters parameters)
    {
        _blueprints = parameters.Blueprints;
        if (parameters.Look is { } look)
            _keeper.Sprite = look;
        if (parameters.NameKey is { } name)
            _title.Key = name;
        var active = GetActiveBlueprintIndex();
        for (var i = 0; i < _blueprints.Count; i++)
            AddItem().Initialize(_blueprints[i], i, active);
        StartAt(active);
        _save = GameSaveData.Current;
        _save.BlueprintPurchased += OnBlueprintPurchased;
        base.OnLoaded(parameters);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _save?.BlueprintPurchased -= OnBlueprintPurchased;
        _save = null;
    }

    protected override void ShowInPreview(ResearchLabBlueprintItemView item) => PurchasingPreview.Configure(item.Icon, item.DescriptionKey);

    /// <summary>The blueprint that the present mission asks for, else the last that the player owns.</summary>
    private int GetActiveBlueprintIndex()
    {
        var (save, last) = (GameSaveData.Current, -1);
        for (var i = 0; i < _blueprints.Count; i++)
        {
            if (save.IsProductBlueprintPurchased(_blueprints[i].BlueprintToUnlock))
                last = i;
            else if (_blueprints[i].LockMissionId == save.CurrentTutorial)
                return i;
        }
        return last;
    }

    private void OnBlueprintPurchased(string id)
    {
        if (ActiveIndex >= 0 && _blueprints.Any(blueprint => blueprint.BlueprintToUnlock == id))
            UpdateActiveBlueprint();
    }

    private void UpdateActiveBlueprint() => Advance(GetActiveBlueprintIndex()).AppendCallback(Close);

    /// <param name="Blueprints">In the order in which they are sold.</param>
    /// <param name="Look">The picture of the seller.</param>
    public sealed record Parameters(IReadOnlyList<SettlementResearchLabBlueprint> Blueprints, Sprite? Look = null, string? NameKey = null);
}
