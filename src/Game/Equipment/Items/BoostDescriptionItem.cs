namespace Tidemark.Game;

/// <summary>One line about what an item gives.</summary>
public sealed class BoostDescriptionItem : Component
{
    [field: Authored] public Image Icon { get; private set; } = null!;
    [field: Authored] public LocalizedTextModule Description { get; private set; } = null!;
}
