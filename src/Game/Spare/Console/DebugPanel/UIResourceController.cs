namespace Tidemark.Game;

/// <summary>For testers: gives the player goods, or takes them if the number is negative.</summary>
public sealed class UIResourceController : Component
{
    private const string Placement = "chet";
    private const float Pause = 0.1f;                   // seconds

    [Authored] private ResourceTypeSelector _typeSelector = null!;
    [Authored] private UIIntInputField _amountInputField = null!;
    [Authored] private LoomButton _setButton = null!;

    private readonly Dictionary<ResourceType, int> _resources = [];
    private Routine? _applying;

    protected override void OnCreated() => _setButton.OnClick += () => Add(_typeSelector.Value, _amountInputField.Value);

    private void Add(ResourceType type, int amount)
    {
        if (amount == 0)
            return;
        _resources[type] = _resources.GetValueOrDefault(type) + amount;
        StopRoutine(_applying);
        _applying = StartRoutine(Apply());
    }

    private IEnumerator<Wait> Apply()
    {
        yield return Wait.Seconds(Pause);
        while (_resources.Count > 0)
        {
            var (type, amount) = _resources.First();
            _resources.Remove(type);
            if (amount > 0)
                GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, type, amount, Placement);
            else
                GameSaveData.Current.RemoveResource(ResourceStorage.PlayerStorageName, type, -amount, Placement);
            yield return Wait.Seconds(Pause);
        }
    }
}
