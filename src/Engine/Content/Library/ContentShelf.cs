using System.Collections.Concurrent;

namespace Tidemark.Engine;

/// <summary>All content files by kind and name, whatever folder they lie in.</summary>
internal sealed class ContentShelf
{
    private readonly Dictionary<(string Kind, string Name), ContentFile> _files = [];

    /// <summary>Sprites without a file of their own, which show the model with the same name.</summary>
    private readonly ConcurrentDictionary<string, ContentFile> _pictures = [];

    public IEnumerable<ContentFile> Files => _files.Values;

    /// <summary>Adds a file, or gives the one that has its name already.</summary>
    public ContentFile? Add(ContentFile file) => _files.TryAdd((file.Kind, file.Name), file) ? null : _files[(file.Kind, file.Name)];

    public ContentFile? Find(string kind, string name) => _files.GetValueOrDefault((kind, name)) ?? kind switch
    {
        ContentKind.Sprite => FindPicture(name),
        ContentKind.Clip => Find(ContentKind.Sound, name) ?? Find(ContentKind.Music, name),
        _ => null,
    };

    public IEnumerable<string> Names(string kind) => _files.Keys.Where(key => Serves(key.Kind, kind)).Select(key => key.Name);

    /// <summary>The files that fill one settings class, such as <c>GameSettings</c> and <c>GameSettings.Home</c>.</summary>
    public List<ContentFile> FindSettings(string className) =>
    [
        .. _files.Values
            .Where(file => file.Kind == ContentKind.Settings && ClassOf(file) == className)
            .OrderBy(file => file.Name, StringComparer.Ordinal),
    ];

    public static string ClassOf(ContentFile settings) => settings.Name.Split('.')[0];

    /// <summary>Whether a file of one kind will do where another kind is wanted.</summary>
    private static bool Serves(string kind, string wanted) => kind == wanted || wanted switch
    {
        ContentKind.Sprite => kind == ContentKind.Model,
        ContentKind.Clip => kind is ContentKind.Sound or ContentKind.Music,
        _ => false,
    };

    private ContentFile? FindPicture(string name)
    {
        if (_pictures.TryGetValue(name, out var picture) || !_files.TryGetValue((ContentKind.Model, name), out var model))
            return picture;
        return _pictures.GetOrAdd(name, new ContentFile(model.Path, name, ContentKind.Sprite, () => "model: " + name));
    }
}
