namespace Tidemark.Game;

/// <summary>A reference that names no content.</summary>
public sealed class InvalidContentKeyException(object? key) : Exception($"'{key}' is no key of any content.")
{
    public object? Key { get; } = key;
}
