namespace Tidemark.Game;

/// <summary>All the backpacks that a figure can wear, of which one is seen.</summary>
public sealed class CharacterBackpack : Component
{
    [Authored(IsMain = true)] private List<Look> _backpacks = [];

    /// <summary>Shows the backpack of this type, or none if there is no model for it.</summary>
    public void Select(BackpackType type)
    {
        foreach (var look in _backpacks)
            look.Object.SetActive(look.Type == type);
    }

    public sealed class Look
    {
        [field: Authored] public BackpackType Type { get; private set; }
        [field: Authored] public SceneObject Object { get; private set; } = null!;
    }
}
