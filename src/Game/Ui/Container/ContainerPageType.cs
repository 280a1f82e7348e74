namespace Tidemark.Game;

/// <summary>Whose goods a page of the container screen shows.</summary>
public enum ContainerPageType
{
    None = -1,
    Inventory = 0,
    Container = 1,
}
