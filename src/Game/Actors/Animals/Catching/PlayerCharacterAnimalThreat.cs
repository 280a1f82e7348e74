namespace Tidemark.Game;

/// <summary>The hero as animals know him: how fast he comes, what he carries, and what he hunts them with.</summary>
public sealed class PlayerCharacterAnimalThreat : AIAnimalThreat
{
    public const string HuntingBow = "hunting_bow";
    public const string TridentTool = "trident_tool";

    private const float HuntRest = 1;                                       // seconds in which the next one may come

    [Authored] private PlayerCharacter _playerCharacter = null!;
    [Authored] private PlayerAnimalCatcher _catcher = null!;
    [Authored] private CharacterInventory _characterInventory = null!;
    [Authored] private MessageInfoHandlerResource _messageInfoHandlerResource = null!;

    private readonly HashSet<AIAnimalThreatTrigger> _hunted = [];
    private readonly HashSet<AIAnimalThreatTrigger> _spared = [];           // near while he has nothing to hunt them with

    private GameSaveData? _save;
    private float? _rest;                                                   // since the last one left, until he lays his hunting weapon down

    public override float SpeedFactor => _playerCharacter.SpeedFactor;
    public IReadOnlyList<CoughtAnimal> GetCoughtAnimals => _catcher.CoughtAnimals;

    public bool IsCharacterHoldingAnimalOfType(ResourceType type) => _catcher.IsCharacterHoldingAnimalOfType(type);
    public bool IsCharacterHoldingSackOfType(ResourceType type) => _catcher.IsCharacterHoldingSackOfType(type);
    public void SetDefaultState() => _catcher.SetDefaultState();

    /// <summary>A receiver has taken so many.</summary>
    public void GetCount(int count) => _catcher.SendCount(count);

    public override void PrepareToHunt(AIAnimalThreatTrigger trigger, bool value)
    {
        if (!value)
        {
            _messageInfoHandlerResource.HideMessage();
            _spared.Remove(trigger);
            if (_hunted.Remove(trigger) && _hunted.Count == 0)
                _rest = HuntRest;
        }
        else if (trigger.EquipmentToUse == HuntingBow)
        {
            TakeUp(HuntingBow, UpgradeType.HuntTool, GameplayData.Instance?.HuntTool, trigger);
        }
        else if (trigger.EquipmentToUse == TridentTool)
        {
            TakeUp(TridentTool, UpgradeType.TridentTool, GameplayData.Instance?.Trident, trigger);
        }
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.UpgradeUnlocked += OnUpgradeUnlocked;
    }

    protected override void OnDisabled()
    {
        _save?.UpgradeUnlocked -= OnUpgradeUnlocked;
        base.OnDisabled();
    }

    protected override void OnUpdate()
    {
        if (_rest is null || (_rest -= World.Clock.DeltaTime) > 0)
            return;
        _rest = null;
        _characterInventory.TakeWornWeapon();
    }

    // Those that stand around him while he pays for his bow don't come again.
    private void OnUpgradeUnlocked(UpgradeType type)
    {
        if (type is not (UpgradeType.HuntTool or UpgradeType.TridentTool) || _spared.Count == 0)
            return;
        _messageInfoHandlerResource.HideMessage();
        AIAnimalThreatTrigger[] near = [.. _spared];
        _spared.Clear();
        foreach (var trigger in near)
            PrepareToHunt(trigger, true);
    }

    private void TakeUp(string weapon, UpgradeType tool, BaseValueContainer? power, AIAnimalThreatTrigger trigger)
    {
        if (power?.Value is not > 0)
        {
            _spared.Add(trigger);
            _messageInfoHandlerResource.ShowMessage(tool, 0);
        }
        else if (_hunted.Add(trigger) && _hunted.Count == 1)
        {
            _rest = null;
            _characterInventory.EquipHuntingInventory(weapon);
        }
    }
}
