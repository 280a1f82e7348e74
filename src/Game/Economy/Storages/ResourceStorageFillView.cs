namespace Tidemark.Game;

/// <summary>Shows how full a storage is, such as the backpack on the hero's back.</summary>
public sealed class ResourceStorageFillView : Component
{
    /// <summary>The value for a full storage. The pose of a full bag lies just before the end of the clip.</summary>
    private const float MostValue = 0.999f;

    private static readonly int Value = Animator.Id("Value");
    private static readonly int FullBackpack = Animator.Id("FullBackpack");

    [Authored] private ResourceStorage? _resourceStorage;
    [Authored] private StaticBatch? _staticBatch;
    [Authored] private Animator? _fillingAnimator;
    [Authored] private CharacterAnimator? _characterAnimator;
    [Authored] private bool _fullBackpackAnimation = true;

    private ResourceStorageContainer? _joined;
    private bool _fullBackpack;

    protected override void OnEnabled()
    {
        if (_resourceStorage is null)
            return;
        // A worker gets his id, and with it his bag, only after he was made.
        _resourceStorage.EntityId.IdChanged += OnIdChanged;
        if (_resourceStorage.EntityId.IsValid)
            Join();
    }

    protected override void OnDisabled()
    {
        _resourceStorage?.EntityId.IdChanged -= OnIdChanged;
        Leave();
    }

    private void OnIdChanged(EntityId entity, string previousId, string id)
    {
        Leave();
        if (entity.IsValid)
            Join();
    }

    private void Join()
    {
        _joined = _resourceStorage!.Content;
        _joined.ResourceUpdated += OnResourceUpdated;
        _joined.StorageLimitUpdated += OnLimitUpdated;
        Show();
    }

    private void Leave()
    {
        _joined?.ResourceUpdated -= OnResourceUpdated;
        _joined?.StorageLimitUpdated -= OnLimitUpdated;
        _joined = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => Show();
    private void OnLimitUpdated(int limit) => Show();

    private void Show()
    {
        var (limit, total) = (_joined!.ResourcesLimit, _joined.ResourcesTotal);
        if (limit <= 0)
            return;
        _fillingAnimator?.SetFloat(Value, Math.Clamp((float)total / limit, 0, MostValue));
        _fillingAnimator?.Advance(0);
        ShowFull(total >= limit);
        if (_staticBatch is not null && SceneObject.IsActiveInHierarchy)
            StartRoutine(UpdateBatchRoutine());
    }

    private void ShowFull(bool isFull)
    {
        if (!_fullBackpackAnimation || _characterAnimator is null || isFull == _fullBackpack)
            return;
        _characterAnimator.SetFloat(FullBackpack, isFull ? 1 : 0);
        _fullBackpack = isFull;
    }

    private IEnumerator<Wait> UpdateBatchRoutine()
    {
        yield return Wait.Frame;
        _staticBatch!.Batch();
    }
}
