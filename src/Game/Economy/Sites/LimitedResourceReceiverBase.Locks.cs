namespace Tidemark.Game;

// What keeps a site closed: other products that come first, and a blueprint.
public abstract partial class LimitedResourceReceiverBase
{
    private readonly List<LimitedResourceReceiverBase> _parents = [];
    private GameSaveData? _joinedSave;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _appearedAt = World.Clock.Time;
        if (LockedByBlueprint)
        {
            _joinedSave = Save;
            _joinedSave.BlueprintPurchased += OnBlueprintPurchased;
        }
        else if (BlueprintUsed)
        {
            _blueprintLockIndicator?.SceneObject.SetActive(false);
        }
        JoinParents();
        Initialize();
    }

    protected override void OnDisabled()
    {
        StopReceiving();
        base.OnDisabled();
        _joinedSave?.BlueprintPurchased -= OnBlueprintPurchased;
        _joinedSave = null;
        foreach (var parent in _parents)
            parent.Full -= OnParentFull;
        _parents.Clear();
    }

    public void UpdateLockedByParrentState() => IsLockedByParrent = _parents.Exists(parent => parent.IsAlive() && !parent.IsFull);

    private void JoinParents()
    {
        foreach (var product in ParentProducts)
        {
            foreach (var parent in IslandMissionsSet.Instance?.GetResourceReceiversByName(product) ?? [])
            {
                if (parent.IsFull)
                    continue;
                parent.Full += OnParentFull;
                _parents.Add(parent);
            }
        }
        UpdateLockedByParrentState();
    }

    private void OnParentFull()
    {
        var wasLocked = IsLockedByParrent;
        UpdateLockedByParrentState();
        if (wasLocked && !IsLockedByParrent)
            AllParentsFull?.Invoke();
        Initialize();
    }

    private void OnBlueprintPurchased(string productId)
    {
        if (productId == _productId && !LockedByBlueprint)
            Initialize();
    }
}
