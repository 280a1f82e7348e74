namespace Tidemark.Game;

// What keeps a site closed: other products that come first, and a blueprint.
public abstract partial class LimitedResourceReceiverBase
{
    private readonly List<LimitedResourceReceiverBase> _parents = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (LockedByBlueprint)
            Save.BlueprintPurchased += OnBlueprintPurchased;
        else if (BlueprintUsed)
            _blueprintLockIndicator?.SceneObject.SetActive(false);
        JoinParents();
        Initialize();
    }

    protected override void OnDisabled()
    {
        StopReceiving();
        base.OnDisabled();
        Save.BlueprintPurchased -= OnBlueprintPurchased;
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
