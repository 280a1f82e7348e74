namespace Tidemark.Game;

/// <summary>Names the wanted content: by a key, by several keys or by a reference.</summary>
public readonly record struct ContentTarget
{
    private ContentTarget(IReadOnlyList<object> keys, ContentMergeMode mode = ContentMergeMode.UseFirst) => (Keys, Mode) = (keys, mode);

    public IReadOnlyList<object> Keys { get; }
    public ContentMergeMode Mode { get; }

    /// <exception cref="ArgumentNullException">The key is missing or empty.</exception>
    public static implicit operator ContentTarget(string? key) => !string.IsNullOrEmpty(key) ? new([key]) : throw new ArgumentNullException(nameof(key));

    /// <exception cref="InvalidContentKeyException">The reference is empty.</exception>
    public static implicit operator ContentTarget(ContentReference reference) =>
        reference.RuntimeKeyIsValid() ? new([reference.RuntimeKey]) : throw new InvalidContentKeyException(reference.RuntimeKey);

    /// <exception cref="ArgumentNullException">There is no key.</exception>
    public static ContentTarget Of(object? key) => new([key ?? throw new ArgumentNullException(nameof(key))]);

    /// <exception cref="ArgumentNullException">The list of keys is null.</exception>
    public static ContentTarget Of(IEnumerable<object>? keys, ContentMergeMode mode) => new([.. keys ?? throw new ArgumentNullException(nameof(keys))], mode);
}
