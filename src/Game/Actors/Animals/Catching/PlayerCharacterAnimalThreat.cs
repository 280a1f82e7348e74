using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hero as animals know him: how fast he comes, what he carries, and what he hunts them with.</summary>
public sealed class PlayerCharacterAnimalThreat : AIAnimalThreat
{
    public const string HuntingBow = "hunting_bow";
    public const string TridentTool = "trident_tool";

    private const float HuntRest = 1;                                       // seconds in which the next one may come
    private const float ApproachReach = 5.5f;                               // metres at which he seems to want it
    private const float ApproachTime = 0.5f;                                // seconds that he keeps walking up to it
    private const float ApproachAim = 0.8f;                                 // the least cosine between his way and that to the animal
    private const float TellPause = 60;                                     // seconds in which he has not forgotten what he lacks

    [Authored] private PlayerCharacter _playerCharacter = null!;
    [Authored] private PlayerAnimalCatcher _catcher = null!;
    [Authored] private CharacterInventory _characterInventory = null!;
    [Authored] private MessageInfoHandlerResource _messageInfoHandlerResource = null!;

    private readonly HashSet<AIAnimalThreatTrigger> _hunted = [];
    private readonly HashSet<AIAnimalThreatTrigger> _spared = [];           // near while he has nothing to hunt them with

    private GameSaveData? _save;
    private float? _rest;                                                   // since the last one left, until he lays his hunting weapon down
    private float _approach;                                                // seconds since he began to walk up to one of the spared
    private double _toldAt = double.NegativeInfinity;
    private bool _isTelling;                                                // what he lacks for them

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

    // Those that stand around him while he pays for his bow don't come again.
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

    /// <summary>Who works, pays or fights near them, or only passes, wants nothing of them.</summary>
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
