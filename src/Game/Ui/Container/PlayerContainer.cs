namespace Tidemark.Game;

/// <summary>The player's chest, in which he keeps goods.</summary>
public sealed class PlayerContainer : ScreenTrigger<ContainerScreen>
{
    /// <summary>The animation's value for a full chest; 0 is empty.</summary>
    private const float MostValue = 0.999f;

    private static readonly int Value = Animator.Id("Value");
    private static readonly int OpenLid = Animator.Id("Open");
    private static readonly int CloseLid = Animator.Id("Close");

    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored] private Animator? _animator;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _resourceStorage.Content.ResourceUpdated += OnResourceUpdated;
        GameplayData.Instance?.PlayerContainer.Subscribe(OnCapacityChanged);
        ShowFill();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        GameplayData.Instance?.PlayerContainer.Unsubscribe(OnCapacityChanged);
        _resourceStorage.Content.ResourceUpdated -= OnResourceUpdated;
    }

    protected override void OnShown(ContainerScreen screen)
    {
        _animator?.SetTrigger(OpenLid);
        screen.ScreenClosed += _ =>
        {
            if (this.IsAlive())
                _animator?.SetTrigger(CloseLid);
        };
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        base.OnEndInteraction(target);
        if (Targets.Count == 0)
            _animator?.SetTrigger(CloseLid);
    }

    private void OnCapacityChanged(float value)
    {
        _resourceStorage.SetResourceLimit((int)value);
        ShowFill();
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => ShowFill();

    private void ShowFill()
    {
        if (_resourceStorage.Content is { ResourcesLimit: > 0 and var limit } storage)
            _animator?.SetFloat(Value, Math.Clamp((float)storage.ResourcesTotal / limit, 0, MostValue));
    }
}
