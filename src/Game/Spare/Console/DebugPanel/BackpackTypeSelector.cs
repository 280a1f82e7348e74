namespace Tidemark.Game;

/// <summary>Lets the hero wear another backpack.</summary>
public sealed class BackpackTypeSelector : UIEnumSelector<BackpackType>
{
    [Authored] private LoomButton _selectButton = null!;

    protected override void OnCreated()
    {
        _selectButton.OnClick += () => GameSaveData.Current.PlayerCharacterBackpack = Value;
        Value = GameSaveData.Current.PlayerCharacterBackpack;
    }
}
