using System.Globalization;
using Newtonsoft.Json;

namespace Tidemark.Game.Cloud;

/// <summary>A part of a save on the server, where the size of an object is limited.</summary>
/// <param name="Id">The id of the save.</param>
/// <param name="CreateTime">By the server's clock.</param>
internal sealed record GameSaveBlock(string Id, int Index, DateTime CreateTime)
{
    public string Key => GetBlockStorageKey(Id, Index);

    public static string GetBlockStorageKey(string id, int index) => string.Create(CultureInfo.InvariantCulture, $"{id}-block-{index}");

    /// <summary>Null when the object is not a block.</summary>
    public static GameSaveBlock? Create(StoredObject stored) =>
        NakamaServiceUtils.ParseStorageKey(stored.Key, out var id, out var name, out var index) && name == "block" && index >= 0 ? new GameSaveBlock(id!, index, stored.CreateTime) : null;

    /// <summary>Cuts a save into the texts of its blocks.</summary>
    /// <param name="blockSize">The most bytes of a block. Each character counts as two.</param>
    public static List<string> Cut(string text, int blockSize)
    {
        if (blockSize >= 2L * text.Length)
            return [text];
        var escaped = JsonConvert.ToString(text)[1..^1];
        var most = blockSize / 2 - GameSaveRawBlock.ExtraLength;
        if (escaped.Length <= most)
            throw new NotSupportedException("There is no method to upload data.");
        var blocks = new List<string>();
        for (var start = 0; start < escaped.Length;)
        {
            var end = Math.Min(escaped.Length, start + most);
            // A cut never parts a backslash from its letter, nor a surrogate pair.
            while (end > start && end < escaped.Length && (escaped[end - 1] == '\\' || char.IsHighSurrogate(escaped[end - 1])))
                end--;
            if (end == start)
                throw new NotSupportedException("The save cannot be cut into pieces that can be read alone.");
            blocks.Add(GameSaveRawBlock.ToJson(escaped.AsSpan(start, end - start)));
            start = end;
        }
        return blocks;
    }

    /// <param name="values">The texts of all blocks, in their order.</param>
    public static string Join(IReadOnlyList<string> values) => values is [var single] ? single : string.Concat(values.Select(GameSaveRawBlock.GetPayload));
}
