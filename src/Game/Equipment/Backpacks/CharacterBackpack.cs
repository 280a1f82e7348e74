namespace Tidemark.Game;

/// <summary>The backpacks that a figure can wear.</summary>
public sealed class CharacterBackpack : Component
{
    [Authored(IsMain = true)] private List<Look> _backpacks = [];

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
