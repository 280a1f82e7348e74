using System.Text.RegularExpressions;

namespace Tidemark.Engine;

/// <summary>All content as its files write it, for the checks.</summary>
public sealed class WrittenContent
{
    private readonly Dictionary<Type, HashSet<string>> _names = [];

    internal WrittenContent(ContentLibrary library, ContentTypes types, IReadOnlyCollection<ContentFile> files)
    {
        Library = library;
        var texts = files.Select(file => (File: file, Text: TryRead(file))).Where(file => file.Text is not null).ToList();
        Files = texts.ConvertAll(file => (file.File.Path, file.Text!));
        Values = [.. texts.SelectMany(file => new ValueFinder(types, file.File).Find(file.Text!))];
        Trees = [.. files.Where(file => file.Result is SceneObject).Select(file => (file.Path, (SceneObject)file.Result!))];
    }

    public ContentLibrary Library { get; }

    public IReadOnlyList<(string Path, string Text)> Files { get; }

    /// <summary>Every text in an authored field.</summary>
    public IReadOnlyList<WrittenValue> Values { get; }

    /// <summary>All scenes and prefabs. Parts with mistakes may be missing.</summary>
    public IReadOnlyList<(string Path, SceneObject Root)> Trees { get; }

    /// <summary>All values that files give to one field of a class, such as its ids.</summary>
    public IEnumerable<WrittenValue> ValuesOf<T>(string field) where T : class
    {
        if (AuthoredType.Of(typeof(T)).Find(field) is null)
            throw new ArgumentException($"{typeof(T).Name} has no authored field '{field}'.", nameof(field));
        return Values.Where(value => value.Field == field && value.Owner.IsAssignableTo(typeof(T)));
    }

    public IEnumerable<string> TextsOf<T>(string field) where T : class => ValuesOf<T>(field).Select(value => value.Text);

    public IReadOnlySet<string> Names(INames names)
    {
        if (!_names.TryGetValue(names.GetType(), out var found))
            _names.Add(names.GetType(), found = [.. names.Find(this)]);
        return found;
    }

    /// <summary>A mistake in an entry of a file, such as "/Pier" or "Location".</summary>
    public ContentError MistakeAt(string path, string entry, string message)
    {
        var text = Files.First(file => file.Path == path).Text;
        return Regex.Matches(text, $@"(?<![\w/~.]){Regex.Escape(entry)}:").Select(found => ContentError.At(path, text, found.Index, message)).MinBy(error => error.Column)
            ?? new ContentError(path, 1, 1, message);
    }

    /// <summary>A mistake in an object of a scene. A part that a prefab brings is reported where the scene names that prefab.</summary>
    public ContentError MistakeAt(string path, SceneObject thing, string message)
    {
        var node = ContentParser.Parse(Files.First(file => file.Path == path).Text, static (_, _) => { });
        var place = ContentPlace.Start;
        // The copies of an object are called "Palm 2" and so on, but only "Palm" is written.
        foreach (var name in thing.Path.Split('/').Skip(1))
        {
            var entry = node.Entries?.Find(entry => entry.Key == "/" + name || entry.Key == "/" + name.TrimEnd([.. "0123456789"]).TrimEnd());
            if (entry is not { Key: not null } found)
                break;
            (node, place) = (found.Value, found.Place);
        }
        return new ContentError(path, place.Line, place.Column, message);
    }

    /// <summary>None if the file cannot be read, which the loader has reported already.</summary>
    private static string? TryRead(ContentFile file)
    {
        try
        {
            return file.Read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
