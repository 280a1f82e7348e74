using System.Collections.ObjectModel;
using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <inheritdoc cref="IGameSavesRegistry{T}"/>
internal sealed class GameSavesRegistry<T>(IList<IGameSavesRegistryItem<T>> items) : ReadOnlyCollection<IGameSavesRegistryItem<T>>(items), IGameSavesRegistry<T>, IGameSavesRegistry
{
    IGameSavesRegistryItem IReadOnlyList<IGameSavesRegistryItem>.this[int index] => this[index];

    /// <param name="headers">In any order.</param>
    /// <param name="newest">The id of the save that was just written. It comes last, even if another save has the same time or a later one.</param>
    public static GameSavesRegistry<T> CreateFromHeaders(IEnumerable<GameSaveHeader> headers, string? newest = null) =>
        new([.. headers.OrderBy(header => header.Id == newest).ThenBy(header => header.CreateTime).Select(header => new GameSavesRegistryItem<T>(header.Id, header.CreateTime, ReadMetadata(header)))]);

    IEnumerator<IGameSavesRegistryItem> IEnumerable<IGameSavesRegistryItem>.GetEnumerator() => GetEnumerator();

    private static T? ReadMetadata(GameSaveHeader header)
    {
        try
        {
            return header.Metadata is { } metadata ? metadata.ToObject<T>(JsonSerializer.Create(SaveFormat.CreateSettings())) : default;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidCastException)
        {
            return default;
        }
    }
}
