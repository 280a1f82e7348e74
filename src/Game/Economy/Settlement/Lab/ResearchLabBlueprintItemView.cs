namespace Tidemark.Game;

/// <summary>A blueprint on the screen of the laboratory.</summary>
public sealed class ResearchLabBlueprintItemView : TrackItemView
{
    private const string Placement = "research_lab";

    [Authored] private ResearchLabBlueprintView _blueprintViewTemplate = null!;

    private ResearchLabBlueprintView _blueprintView = null!;
    private SettlementResearchLabBlueprint _blueprint = null!;
    private int _index;
    private int _activeIndex;

    public Sprite? Icon { get; private set; }

    /// <summary>The text key of the blueprint's name.</summary>
    public string DescriptionKey { get; private set; } = "";

    private bool IsOwned => GameSaveData.Current.IsProductBlueprintPurchased(_blueprint.BlueprintToUnlock);

    // Otherwise the player could pay again while his purchase is still celebrated.
    protected override bool IsForSale => !IsOwned;

    public void Initialize(SettlementResearchLabBlueprint blueprint, int index, int activeIndex)
    {
        (_blueprint, _index, _activeIndex) = (blueprint, index, activeIndex);
        var settings = GameSettings.Instance;
        Icon = settings.GetBlueprintIcon(blueprint.ProductId);
        _blueprintView = World.Instantiate(_blueprintViewTemplate, GradeDescriptionRoot);
        _blueprintView.Initialize(Icon);
        UpdateState();
        ShowPrice(settings.GetBlueprintPrice(index), Placement);
        DescriptionKey = settings.GetBlueprintDescriptor(blueprint.ProductId)?.NameKey ?? "";
        Describe(DescriptionKey.Length > 0 ? DescriptionKey : null);
    }

    public override State GetState()
    {
        if (IsOwned)
            return State.Purchased;
        return _index > _activeIndex ? State.Locked : _index == _activeIndex ? State.Unlocked : State.None;
    }

    public override Sequence? AnimateUpdateState(int activeIndex)
    {
        _activeIndex = activeIndex;
        return base.AnimateUpdateState(activeIndex);
    }

    protected override void OnPurchased()
    {
        GameSaveData.Current.PurchaseBlueprintProduct(_blueprint.BlueprintToUnlock);
        GameEventLog.Log(GameEventType.BlueprintPurchase, _blueprint.BlueprintToUnlock);
    }

    protected override void ShowHint(Action<bool> callback) => NotEnough.Gems(callback);
    protected override void ShowLocked(bool isLocked) => _blueprintView.UpdateState(isLocked);
    protected override void AppendUnlocking(Sequence sequence) => _blueprintView.AppendShowing(sequence);
}
