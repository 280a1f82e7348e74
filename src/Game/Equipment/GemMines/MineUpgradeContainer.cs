namespace Tidemark.Game;

/// <summary>The picture that stands for the mine of a gem.</summary>
public sealed class MineUpgradeContainer
{
    [field: Authored] public ResourceType Type { get; private set; } = ResourceType.None;
    [field: Authored] public Sprite? Icon { get; private set; }
}
