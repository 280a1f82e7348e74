namespace Tidemark.Game;

/// <summary>What a building site still wants of one resource.</summary>
public sealed class ResourceReceiverCounter : ResourceIndicator
{
    [Authored] private bool _isCheckEnable;
    [Authored] private Image? _backImage;
    [Authored] private SceneObject? _checkImage;
    [Authored] private Sprite? _defaultBackSprite;
    [Authored] private Sprite? _checkBackSprite;
    [Authored] private BarFill? _bar;                       // how much is paid
    [Authored] private SceneObject? _fullBar;               // lies over the bar when all is paid

    private LimitedResourceReceiverBase? _resourceReceiver;
    private ResourceStorageContainer? _storage;
    private int _currentCount;
    private int _targetCount;

    /// <summary>Whether a check mark takes the place of the number once this resource is paid.</summary>
    public bool UseCheck => _isCheckEnable && _checkImage is not null && _resourceReceiver is { CounterType: ResourceIndicatorType.Simple or ResourceIndicatorType.Floor };

    private int Remaining => _targetCount - _currentCount;

    public static ResourceReceiverCounter Create(ResourceType type, LimitedResourceReceiverBase receiver)
    {
        var counter = ResourceReceiverCounterFactory.Instance.Create(receiver.CounterType, receiver.Canvas.Transform);
        counter.Initialize(type, receiver);
        return counter;
    }

    public void Initialize(ResourceType type, LimitedResourceReceiverBase receiver)
    {
        Leave();
        ResourceType = type;
        _resourceReceiver = receiver;
        UpdateResource(receiver.ResourceStorage.GetResource(type));
        Join();
        ShowState();
    }

    /// <param name="count">How much is paid.</param>
    public void UpdateResource(int count)
    {
        _currentCount = count;
        _targetCount = _resourceReceiver!.GetCount(ResourceType);
        Count = Remaining;
    }

    public void ForceResetCounter() => UpdateResource(0);

    public override string GetCounterText() => _resourceReceiver is { CounterType: ResourceIndicatorType.Comparable }
        ? $"{Formatter.FormatNumber(_currentCount)}/{Formatter.FormatNumber(_targetCount)}"
        : base.GetCounterText();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Join();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Leave();
    }

    protected override void CountWasChanged()
    {
        ShowState();
        if (GetComponent<Box>() is { } box)
            World.Ui.Layout(box);
    }

    private void ShowState()
    {
        var isPaid = Remaining <= 0;
        _bar?.Amount = isPaid ? 1 : (float)_currentCount / _targetCount;
        _fullBar?.SetActive(isPaid);
        if (!UseCheck)
            return;
        if ((isPaid ? _checkBackSprite : _defaultBackSprite) is { } back)
            _backImage?.Sprite = back;
        _checkImage!.SetActive(isPaid);
        Counter.SceneObject.SetActive(!isPaid);
    }

    private void Join()
    {
        if (_storage is not null || !_resourceReceiver.IsAlive())
            return;
        _storage = _resourceReceiver.ResourceStorage.Content;
        _storage.ResourceUpdated += OnResourceUpdated;
    }

    private void Leave()
    {
        _storage?.ResourceUpdated -= OnResourceUpdated;
        _storage = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == ResourceType)
            UpdateResource(amount);
    }
}
