using System.IO.Compression;

namespace Tidemark.Game;

/// <summary>Stores a record in a file as JSON or BSON, zipped or not.</summary>
public sealed class JsonFileProvider<T>(string path, RuntimeMode useGzip, RuntimeMode useBson)
    : FileProvider<T>(path, IsOn(useBson) ? new StandardBsonSerializer() : new StandardJsonSerializer()) where T : class, new()
{
    private readonly bool _useGzip = IsOn(useGzip);

    protected override Stream ModifyLoadStream(Stream stream) => _useGzip ? new GZipStream(stream, CompressionMode.Decompress) : stream;
    protected override Stream ModifySaveStream(Stream stream) => _useGzip ? new GZipStream(stream, CompressionLevel.Optimal, leaveOpen: true) : stream;

    // The game has no editor that could run it, so only the switch for players counts.
    private static bool IsOn(RuntimeMode mode) => (mode & RuntimeMode.Player) != 0;
}
