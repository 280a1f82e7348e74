namespace Tidemark.Game.Cloud;

/// <summary>The player's saves on the server, the oldest first.</summary>
public interface IGameSavesRegistry : IReadOnlyList<IGameSavesRegistryItem>;

/// <inheritdoc cref="IGameSavesRegistry"/>
public interface IGameSavesRegistry<out T> : IReadOnlyList<IGameSavesRegistryItem<T>>;
