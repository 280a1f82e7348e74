namespace Tidemark.Game;

/// <summary>The laboratory, which sells blueprints one after the other.</summary>
public sealed class SettlementResearchLabTrigger : SettlementBuildingTrigger
{
    private const string BlueprintMissionMask = "Blueprint";

    [Authored] private List<SettlementResearchLabBlueprint> _blueprints = [];
    [Authored] private Sprite? _look;
    [Authored(Names = typeof(TextNames))] private string? _nameKey;
    [Authored] private MessageHandler? _goodbye;            // for a player who looks for more when everything is sold

    private readonly List<SettlementResearchLabBlueprint> _orderedBlueprints = [];
    private bool _hasSaidGoodbye;

    public bool HasPlans => _blueprints.Exists(static blueprint => !GameSaveData.Current.IsProductBlueprintPurchased(blueprint.BlueprintToUnlock));

    public ResearchLabScreen.Parameters Offer => new(_orderedBlueprints, _look, _nameKey);

    protected override bool IsButtonAvailable => HasPlans;

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        base.OnBeginInteraction(target);
        if (!IsButtonAvailable && !_hasSaidGoodbye)
            StartRoutine(SayGoodbye(target));
    }

    protected override void ShowScreen(SettlementControlButton.ControlType type)
    {
        if (type == SettlementControlButton.ControlType.ResearchLab && !UIScreenLayout.IsOpen<ResearchLabScreen>())
            ResearchLabScreen.Show(Offer);
    }

    // Puts the blueprints in the order of the missions that ask for them.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        _orderedBlueprints.Clear();
        var missions = GameSettings.Instance.GetMissionsListFor(Location.Instance?.LevelName ?? "")?.Missions ?? [];
        foreach (var mission in missions)
        {
            if (mission.Contains(BlueprintMissionMask, StringComparison.Ordinal) && _blueprints.Find(blueprint => blueprint.LockMissionId == mission) is { } found)
                _orderedBlueprints.Add(found);
        }
    }

    private IEnumerator<Wait> SayGoodbye(ResourceCollector target)
    {
        yield return Wait.Until(() => !Targets.Contains(target) || target.StandTime > Intent.Waiting);
        if (_hasSaidGoodbye || !Targets.Contains(target))
            yield break;
        _hasSaidGoodbye = true;
        _goodbye?.ShowMassage();
    }
}
