namespace Tidemark.Game;

internal static class ContainerPageTypeExtensions
{
    /// <summary>The storage that the page shows.</summary>
    public static string ToStorageName(this ContainerPageType type) =>
        type == ContainerPageType.Inventory ? ResourceStorage.PlayerStorageName : ResourceStorage.ContainerStorageName;
}
