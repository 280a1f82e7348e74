namespace Tidemark.Game;

/// <summary>Tells at a site that its blueprint is missing, and where the player gets it.</summary>
public sealed class MessageInfoHandlerBlueprints : MessageInfoHandler
{
    /// <summary>The laboratories, each in another level.</summary>
    private static readonly string[] Labs = ["SettlementResearchLab", "HollowLab"];

    [Authored] private BlueprintSourceType _blueprintSourceType = BlueprintSourceType.ResearchLab;
    [Authored] private LimitedResourceReceiver? _limitedResourceReceiver;
    [Authored] private FocusCameraInfoAction _focusCameraInfoAction = null!;

    /// <summary>Whether the laboratory sells the blueprint only from a later mission on.</summary>
    private bool ComesLater => _blueprintSourceType != BlueprintSourceType.Museum
        && World.FindAll<SettlementResearchLabBlueprint>(includeInactive: true).Find(plan => plan.BlueprintToUnlock == _limitedResourceReceiver?.ProductId) is { LockMissionId: var mission }
        && mission != GameSaveData.Current.CurrentTutorial && !GameSaveData.Current.WasTutorialCompleted(mission);

    protected override MessageInfoData MessageInfoData
    {
        get
        {
            var isMuseum = _blueprintSourceType == BlueprintSourceType.Museum;
            _focusCameraInfoAction.SetTarget(() => isMuseum
                ? MissionCondition.GetCameraFocusByName("SettlementMuseum")
                : Labs.Select(MissionCondition.GetCameraFocusByName).FirstOrDefault(lab => lab is not null));
            return new MessageInfoData
            {
                NameKey = GameSettings.Instance.GetBlueprintDescriptor(_limitedResourceReceiver?.ProductId ?? "")?.NameKey ?? "",
                DescriptionKey = isMuseum ? "museum_tip_key" : ComesLater ? "plan_later_key" : "research_lab_tip_key",
                Icon = GameSettings.Instance.GetResourceViewIcon(isMuseum ? IconType.ArtifactBlueprint : IconType.Blueprint),
                IconScale = 0.7f,
                FocusCameraInfoAction = _focusCameraInfoAction,
            };
        }
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (GameSettings.Instance.ShowResourceCollectTip && _limitedResourceReceiver is { LockedByBlueprint: true, SceneObject.IsActive: true })
            ShowMessage(ComesLater ? MessageInfoType.Base : MessageInfoType.BaseButton);
    }
}
