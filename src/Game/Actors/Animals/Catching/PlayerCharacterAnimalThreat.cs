namespace Tidemark.Game;

/// <summary>The hero as animals know him: how fast he comes, what he carries, and what he hunts them with.</summary>
public sealed class PlayerCharacterAnimalThreat : AIAnimalThreat
{
    public const string HuntingBow = "hunting_bow";
    public const string TridentTool = "trident_tool";

    [Authored] private PlayerCharacter _playerCharacter = null!;
    [Authored] private PlayerAnimalCatcher _catcher = null!;
    [Authored] private CharacterInventory _characterInventory = null!;
    [Authored] private MessageInfoHandlerResource _messageInfoHandlerResource = null!;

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
            _messageInfoHandlerResource.HideMessage();
        else if (trigger.EquipmentToUse == HuntingBow)
            TakeUp(HuntingBow, UpgradeType.HuntTool, GameplayData.Instance?.HuntTool);
        else if (trigger.EquipmentToUse == TridentTool)
            TakeUp(TridentTool, UpgradeType.TridentTool, GameplayData.Instance?.Trident);
    }

    private void TakeUp(string weapon, UpgradeType tool, BaseValueContainer? power)
    {
        if (power?.Value > 0)
            _characterInventory.EquipHuntingInventory(weapon);
        else
            _messageInfoHandlerResource.ShowMessage(tool, 0);
    }
}
