namespace Tidemark.Game;

/// <summary>Ties a mission to things of a level. The object of the link bears the id of the mission.</summary>
public sealed class IslandMissionLink : Component
{
    [Authored] private Transform? _cameraFocus;
    [Authored] private List<SceneObject> _previewObjects = [];              // seen until the mission starts
    [Authored] private bool _keepsPreview;                                  // the previews stay until the mission is done
    [Authored] private List<SceneObject> _interactableObjects = [];         // what the player uses for the mission, usually a site
    [Authored] private List<SceneObject> _unlockedObjects = [];             // seen after the mission
    [Authored] private bool _lockInteractableObjects = true;                // hides the interactable objects until the mission starts; the experience for paying them comes with the mission's reward
    [Authored] private MessageHandler? _messageHandler;                     // speaks when the mission is done; by default, the handler on the link's own object

    public string Id => SceneObject.Name;
    public Transform? CameraFocus => _cameraFocus;
    public bool HasInteractableObjects => _interactableObjects.Count > 0;
    public bool LockInteractableObjects => _lockInteractableObjects;
    public MessageHandler? MessageHandler => _messageHandler ??= GetComponent<MessageHandler>();

    /// <summary>Called when the player comes to the level.</summary>
    public void SetUp(bool wasCompleted)
    {
        SetPreviewObjectsVisibility(!wasCompleted);
        if (wasCompleted)
            return;
        if (_lockInteractableObjects)
            SetInteractiveObjectsVisibility(false);
        SetUnlockedObjectsVisibility(false);
    }

    /// <summary>Called when the mission is under way.</summary>
    public void Show()
    {
        SetPreviewObjectsVisibility(_keepsPreview);
        SetInteractiveObjectsVisibility(true);
        SetUnlockedObjectsVisibility(false);
        World.Find<Ground>()?.NoteChange();
    }

    public void Complete()
    {
        SetPreviewObjectsVisibility(false);
        SetInteractiveObjectsVisibility(true);
        SetUnlockedObjectsVisibility(true);
    }

    public void SetPreviewObjectsVisibility(bool visible) => SetObjectsActive(_previewObjects, visible);
    public void SetInteractiveObjectsVisibility(bool visible) => SetObjectsActive(_interactableObjects, visible);
    public void SetUnlockedObjectsVisibility(bool visible) => SetObjectsActive(_unlockedObjects, visible);

    public T? GetInteractableComponent<T>() where T : class
    {
        foreach (var thing in _interactableObjects)
        {
            if (thing.GetComponent<T>() is { } found)
                return found;
        }
        return null;
    }

    public List<T> GetInteractableComponents<T>() where T : class => [.. _interactableObjects.Select(thing => thing.GetComponent<T>()).OfType<T>()];

    public Transform? GetPreviewObject() => _previewObjects.Count > 0 ? _previewObjects[0].Transform : null;

    // A paid site stays as it is, or a finished house would vanish until its mission comes.
    private static void SetObjectsActive(List<SceneObject> things, bool value)
    {
        foreach (var thing in things)
        {
            var site = thing.GetComponent<LimitedResourceReceiverBase>() ?? thing.GetComponent<UnlockableByResource>()?.Receiver;
            if (site is { IsFull: true })
                continue;
            if (!value && thing.GetComponent<LeavesUnseen>() is { } people)
                people.Leave();
            else
                thing.SetActive(value);
        }
    }
}
