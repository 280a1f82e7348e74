namespace Tidemark.Game;

/// <summary>For testers: gives the hero another backpack.</summary>
public sealed class BackpackTypeSelector : UIEnumSelector<BackpackType>
{
    [Authored] private LoomButton _selectButton = null!;

    protected override void OnCreated()
    {
        _selectButton.OnClick += () => GameSaveData.Current.PlayerCharacterBackpack = Value;
        Value = GameSaveData.Current.PlayerCharacterBackpack;
    }
}
