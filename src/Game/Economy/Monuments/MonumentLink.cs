namespace Tidemark.Game;

/// <summary>Tells the museum where a monument of the island stands.</summary>
public sealed class MonumentLink : Component
{
    [Authored(IsMain = true)] private MonumentType _monumentType;
    [Authored] private Transform? _linkedTransform;                         // where the camera looks; this object without one
    [Authored] private FocusCameraInfoAction? _focusCameraInfoAction;       // the one on this object unless content names another

    public MonumentType MonumentType => _monumentType;

    public bool WasPutTogether =>
        GameSettings.Instance.MonumentBlueprintDescriptions.FirstOrDefault(monument => monument.MonumentType == _monumentType) is { } blueprint
        && GameSaveData.Current.IsProductBlueprintPurchased(blueprint.BlueprintId);

    /// <summary>Whether it stands, and gives what it promises.</summary>
    public bool IsBuilt => GetComponentInChildren<LimitedResourceReceiverBase>(includeInactive: true) is { IsFull: true };

    /// <summary>Lets the camera fly there.</summary>
    public void TryShowMonument()
    {
        // All monuments of the island may still be waiting for the reward of the museum's task.
        Transform.Parent?.SceneObject.SetActive(true);
        if ((_focusCameraInfoAction ??= GetComponent<FocusCameraInfoAction>()) is not { } camera)
            return;
        camera.SetTarget(() => _linkedTransform ?? Transform);
        camera.Execute(null, null);
    }
}
