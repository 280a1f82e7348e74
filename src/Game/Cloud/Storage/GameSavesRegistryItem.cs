namespace Tidemark.Game.Cloud;

/// <inheritdoc cref="IGameSavesRegistryItem{T}"/>
internal sealed record GameSavesRegistryItem<T>(string Id, DateTime CreateTime, T? Metadata) : IGameSavesRegistryItem<T>;
