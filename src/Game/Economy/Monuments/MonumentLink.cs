namespace Tidemark.Game;

/// <summary>Tells the museum where a monument of the island stands.</summary>
public sealed class MonumentLink : Component
{
    [Authored(IsMain = true)] private MonumentType _monumentType;
    [Authored] private Transform? _linkedTransform;                         // where the camera looks; if null, at this object
    [Authored] private FocusCameraInfoAction? _focusCameraInfoAction;       // if null, found on this object

    public MonumentType MonumentType => _monumentType;

    public bool WasPutTogether =>
        GameSettings.Instance.MonumentBlueprintDescriptions.FirstOrDefault(monument => monument.MonumentType == _monumentType) is { } blueprint
        && GameSaveData.Current.IsProductBlueprintPurchased(blueprint.BlueprintId);

    public bool IsBuilt => GetComponentInChildren<LimitedResourceReceiverBase>(includeInactive: true) is { IsFull: true };

    public void TryShowMonument()
    {
        // The monuments stay hidden until the mission to build the museum is over. The player may put one together before that.
        Transform.Parent?.SceneObject.SetActive(true);
        if ((_focusCameraInfoAction ??= GetComponent<FocusCameraInfoAction>()) is not { } camera)
            return;
        camera.SetTarget(() => _linkedTransform ?? Transform);
        camera.Execute(null, null);
    }
}
