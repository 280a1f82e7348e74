namespace Tidemark.Game;

/// <summary>For testers: puts the hero on a pet.</summary>
public sealed class UIPetController : Component
{
    [Authored] private CharacterPetTypeSelector _typeSelector = null!;
    [Authored] private LoomButton _selectButton = null!;

    protected override void OnCreated() => _selectButton.OnClick += () => GameplayConsoleWindow.Mount(_typeSelector.Value);
}
