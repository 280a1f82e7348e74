using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hero as animals know him. Near a creature that he can hunt, he takes up the weapon for it.</summary>
public sealed class PlayerCharacterAnimalThreat : AIAnimalThreat
{
    public const string HuntingBow = "hunting_bow";
    public const string TridentTool = "trident_tool";

    private const float HuntRest = 1;                                       // seconds that the hero keeps his hunting weapon ready for the next animal
    private const float ApproachReach = 5.5f;                               // metres; a hero who walks towards an animal within this distance is thought to want it
    private const float ApproachTime = 0.5f;                                // seconds that the hero must walk up to the animal before he is told which weapon he lacks
    private const float ApproachAim = 0.8f;                                 // cosine of the largest angle between the hero's way and the way to the animal
    private const float TellPause = 60;                                     // seconds before the hero is told again

    [Authored] private PlayerCharacter _playerCharacter = null!;
    [Authored] private PlayerAnimalCatcher _catcher = null!;
    [Authored] private CharacterInventory _characterInventory = null!;
    [Authored] private MessageInfoHandlerResource _messageInfoHandlerResource = null!;

    private readonly HashSet<AIAnimalThreatTrigger> _hunted = [];
    private readonly HashSet<AIAnimalThreatTrigger> _spared = [];           // animals near the hero for which he lacks the weapon

    private GameSaveData? _save;
    private float? _rest;                                                   // seconds until the hero lays down his hunting weapon
    private float _approach;                                                // seconds for which the hero has walked up to an animal that he cannot hunt
    private double _toldAt = double.NegativeInfinity;
    private bool _isTelling;                                                // the message about the missing weapon may still be shown

    public override float SpeedFactor => _playerCharacter.SpeedFactor;
    public IReadOnlyList<CoughtAnimal> GetCoughtAnimals => _catcher.CoughtAnimals;

    public bool IsCharacterHoldingAnimalOfType(ResourceType type) => _catcher.IsCharacterHoldingAnimalOfType(type);
    public bool IsCharacterHoldingSackOfType(ResourceType type) => _catcher.IsCharacterHoldingSackOfType(type);
    public void SetDefaultState() => _catcher.SetDefaultState();

    /// <summary>Removes as many of the carried animals as a factory has taken.</summary>
    public void GetCount(int count) => _catcher.SendCount(count);

    public override void PrepareToHunt(AIAnimalThreatTrigger trigger, bool value)
    {
        if (!value)
        {
            if (_spared.Remove(trigger) && _spared.Count == 0)
                StopTelling();
            if (_hunted.Remove(trigger) && _hunted.Count == 0)
                _rest = HuntRest;
        }
        else if (trigger.EquipmentToUse == HuntingBow)
        {
            TakeUp(HuntingBow, GameplayData.Instance?.HuntTool, trigger);
        }
        else if (trigger.EquipmentToUse == TridentTool)
        {
            TakeUp(TridentTool, GameplayData.Instance?.Trident, trigger);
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
        if (_spared.Count > 0)
            TellWhatHeLacks();
        if (_rest is null || (_rest -= World.Clock.DeltaTime) > 0)
            return;
        _rest = null;
        _characterInventory.TakeWornWeapon();
    }

    // An animal calls PrepareToHunt only when the hero comes or goes. For the animals that are near already, he takes up his new weapon here.
    private void OnUpgradeUnlocked(UpgradeType type)
    {
        if (type is not (UpgradeType.HuntTool or UpgradeType.TridentTool) || _spared.Count == 0)
            return;
        StopTelling();
        AIAnimalThreatTrigger[] near = [.. _spared];
        _spared.Clear();
        foreach (var trigger in near)
            PrepareToHunt(trigger, true);
    }

    private void TakeUp(string weapon, BaseValueContainer? power, AIAnimalThreatTrigger trigger)
    {
        if (power?.Value is not > 0)
        {
            _spared.Add(trigger);
        }
        else if (_hunted.Add(trigger) && _hunted.Count == 1)
        {
            _rest = null;
            _characterInventory.EquipHuntingInventory(weapon);
        }
    }

    /// <summary>Tells the hero which weapon he lacks when he walks up to an animal.</summary>
    private void TellWhatHeLacks()
    {
        if (Doings.Current is { Business: not Business.Roam } or { IsAtStore: true })
        {
            _approach = 0;
            StopTelling();
            return;
        }
        var sought = FindSought();
        _approach = sought is null ? 0 : _approach + World.Clock.DeltaTime;
        if (_approach < ApproachTime || World.Clock.Time < _toldAt + TellPause)
            return;
        (_toldAt, _isTelling) = (World.Clock.Time, true);
        _messageInfoHandlerResource.ShowMessage(sought!.EquipmentToUse == HuntingBow ? UpgradeType.HuntTool : UpgradeType.TridentTool, 0);
    }

    private AIAnimalThreatTrigger? FindSought()
    {
        if (SpeedFactor <= 0)
            return null;
        foreach (var trigger in _spared)
        {
            var way = (trigger.Transform.Position - _playerCharacter.Transform.Position) with { Y = 0 };
            if (way.Length() < ApproachReach && Vector3.Dot(Vectors.Direction(way), _playerCharacter.Transform.Forward) > ApproachAim)
                return trigger;
        }
        return null;
    }

    private void StopTelling()
    {
        if (!_isTelling)
            return;
        _isTelling = false;
        _messageInfoHandlerResource.HideMessage();
    }
}
