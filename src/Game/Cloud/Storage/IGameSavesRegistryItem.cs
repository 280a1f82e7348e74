namespace Tidemark.Game.Cloud;

/// <summary>A save on the server.</summary>
public interface IGameSavesRegistryItem
{
    string Id { get; }

    /// <summary>By the server's clock, in UTC.</summary>
    DateTime CreateTime { get; }
}

/// <inheritdoc/>
public interface IGameSavesRegistryItem<out T> : IGameSavesRegistryItem
{
    /// <summary>The description that was uploaded with the save; null when it is missing or makes no sense.</summary>
    T? Metadata { get; }
}
