using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace Tidemark.Engine;

/// <summary>All content by name. A file is read when it is first needed, or ahead of time.</summary>
/// <remarks>Any thread may ask for content.</remarks>
public sealed class ContentLibrary
{
    private readonly Lock _lock = new();
    private readonly ContentShelf _shelf = new();
    private readonly ContentTypes _types;
    private readonly ContentLoader _loader;
    private readonly ConcurrentDictionary<Type, SettingsAsset> _settings = [];
    private readonly Dictionary<string, Func<byte[]>> _otherFiles = [];
    private readonly List<ContentError> _misplaced = [];
    private volatile int _waiting;

    /// <param name="assemblies">Where the component and settings classes are, beside the engine's own.</param>
    public ContentLibrary(params IEnumerable<Assembly> assemblies)
    {
        _types = new ContentTypes([typeof(ContentLibrary).Assembly, .. assemblies]);
        _loader = new ContentLoader(_shelf, _types);
        AddAssets(FindMixerGroup, () => Mixers.SelectMany(mixer => mixer.Groups).Select(group => group.Path));
    }

    private IEnumerable<AudioMixer> Mixers => _shelf.Names(ContentKind.Mixer).Select(name => _loader.Find(ContentKind.Mixer, name)?.Result).OfType<AudioMixer>();

    /// <summary>Adds the files of a folder and its subfolders. <see cref="Check"/> reports those that cannot be added.</summary>
    public void AddFolder(string folder)
    {
        // Hidden files belong to editors and systems; the options leave them out.
        var files = Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true });
        foreach (var path in files.Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(folder, path).Replace('\\', '/');
            if (Add(name, () => File.ReadAllBytes(path)) is { } complaint)
                _misplaced.Add(new ContentError(name, 1, 1, complaint));
        }
    }

    /// <summary>Adds one file from its text. The path's ending says what it is.</summary>
    public void AddText(string path, string text)
    {
        if (Add(path, () => Encoding.UTF8.GetBytes(text)) is { } complaint)
            throw new ArgumentException($"{path}: {complaint}", nameof(path));
    }

    /// <summary>Lets content name assets of type T, which have no files of their own.</summary>
    /// <param name="find">Gives the asset, or null when the name is unknown.</param>
    public void AddAssets<T>(Func<string, T?> find, Func<IEnumerable<string>> names) where T : class => _types.AddAssets(typeof(T), new AssetSource(find, names));

    public bool HasScene(string name) => _shelf.Find(ContentKind.Scene, name) is not null;

    /// <summary>The template of a scene, or none without a file. Its children are the scene's objects.</summary>
    /// <exception cref="ContentException">The file, or one that it uses, has mistakes.</exception>
    public SceneObject? FindScene(string name) => (SceneObject?)FindFaultless(ContentKind.Scene, name)?.Result;

    /// <summary>The template of a prefab, or none without a file.</summary>
    /// <exception cref="ContentException">The file, or one that it uses, has mistakes.</exception>
    public SceneObject? FindPrefab(string name) => (SceneObject?)FindFaultless(ContentKind.Prefab, name)?.Result;

    /// <summary>Reads a scene with all that it uses, before the game needs it.</summary>
    public void ReadAhead(string scene)
    {
        if (_shelf.Find(ContentKind.Scene, scene) is not { } file)
            return;
        foreach (var prefab in _loader.FindPrefabsNamedIn(file))
            LoadAhead(prefab);
        LoadAhead(file);
        foreach (var asset in file.Uses.Select(used => used.Result).OfType<IContentAsset>())
            asset.Prepare();
    }

    /// <summary>Reads the content before it is needed. That takes long, so call it in the background.</summary>
    /// <param name="except">Scenes that can wait, with the other files directly in their folders.</param>
    public void ReadAhead(IReadOnlyCollection<string> except)
    {
        var folders = _shelf.Files.Where(file => file.Kind == ContentKind.Scene && except.Contains(file.Name)).Select(FolderOf).ToHashSet();
        foreach (var file in _shelf.Files)
        {
            if (folders.Contains(FolderOf(file)))
                continue;
            LoadAhead(file);
            // The first copy of each class is slow, so it is made here and thrown away.
            if (file is { State: ContentFileState.Read, Errors: [], Result: SceneObject template })
                _loader.Copy(template.Transform);
        }
    }

    /// <summary>The one object of a settings class, or none without a file.</summary>
    /// <exception cref="ContentException">The files, or some that they use, have mistakes.</exception>
    public T? FindSettings<T>() where T : SettingsAsset => (T?)FindSettings(typeof(T));

    /// <summary>A copy of the settings that the caller may change; none without a file.</summary>
    /// <inheritdoc cref="FindSettings"/>
    public T? CopySettings<T>() where T : SettingsAsset, new()
    {
        if (FindSettings<T>() is not { } original)
            return null;
        var copy = new T();
        AuthoredType.Of(typeof(T)).Copy(original, copy);
        return copy;
    }

    /// <summary>The object with this name, such as <c>Find&lt;NamedColors&gt;("Tidemark")</c>, or none.</summary>
    /// <exception cref="ContentException">The file, or one that it uses, has mistakes.</exception>
    public T? Find<T>(string name) where T : class
    {
        if (_types.FindAssets(typeof(T)) is { } assets)
        {
            lock (_lock)
                return (T?)assets.Find(name);
        }
        if (typeof(T).IsAssignableTo(typeof(SettingsAsset)))
            return name == typeof(T).Name ? FindSettings(typeof(T)) as T : null;
        return ContentTypes.KindOf(typeof(T)) is { } kind ? (T?)FindFaultless(kind, name)?.Result : null;
    }

    /// <summary>The names that <see cref="Find"/> knows for a type; none for settings.</summary>
    public IReadOnlyList<string> Names<T>() where T : class => _types.FindAssets(typeof(T)) is { } assets
        ? [.. assets.Names()]
        : ContentTypes.KindOf(typeof(T)) is { } kind ? [.. _shelf.Names(kind).Distinct()] : [];

    /// <summary>The objects of a type whose files have been read so far.</summary>
    public IReadOnlyList<T> Known<T>() where T : class => [.. _shelf.Files.Where(file => file.State == ContentFileState.Read).Select(file => file.Result).OfType<T>()];

    /// <summary>The text of a file other than YAML, by its path or by its name alone.</summary>
    public string? ReadText(string path) => ReadBytes(path) is { } bytes ? new StreamReader(new MemoryStream(bytes)).ReadToEnd() : null;

    /// <summary>The bytes of a file other than YAML, by its path or by its name alone.</summary>
    public byte[]? ReadBytes(string path) => _otherFiles.TryGetValue(path, out var read) ? read() : null;

    /// <summary>The paths and texts of all YAML files.</summary>
    public IEnumerable<(string Path, string Text)> ReadFiles() => _shelf.Files.Select(file => (file.Path, file.Read()));

    /// <summary>Reads all content and returns its mistakes.</summary>
    public IReadOnlyList<ContentError> Check()
    {
        lock (_lock)
        {
            foreach (var file in _shelf.Files)
                _loader.Load(file);
            var copied = _shelf.Files.SelectMany(file => file.Copies).ToHashSet();
            // A prefab may leave a value open for the files that build on it.
            var open = _shelf.Files.Where(file => !file.IsBase || copied.Contains(file)).SelectMany(file => file.OpenEnds);
            var written = new WrittenContent(this, _types, [.. _shelf.Files]);
            var broken = _types.CreateChecks().SelectMany(check => Ask(check, written));
            return InOrder([.. _misplaced, .. _shelf.Files.SelectMany(file => file.Errors), .. open, .. broken]);
        }
    }

    /// <inheritdoc cref="ContentLoader.Copy"/>
    internal T Copy<T>(T original) where T : Component => _loader.Copy(original);

    internal SceneObject FindSceneTemplate(string name) => FindScene(name)
        ?? throw new ArgumentException($"There is no scene '{name}'.{Suggestion.For(name, _shelf.Names(ContentKind.Scene))}", nameof(name));

    private static IReadOnlyList<ContentError> Ask(IContentCheck check, WrittenContent written)
    {
        try
        {
            return [.. check.FindMistakes(written)];
        }
        catch (ContentException)
        {
            // A file that the check needs has mistakes, which are reported already.
            return [];
        }
    }

    private SettingsAsset? FindSettings(Type type)
    {
        if (_settings.TryGetValue(type, out var known))
            return known;
        return FindFaultless(ContentKind.Settings, type.Name)?.Result is SettingsAsset found && found.GetType() == type ? _settings.GetOrAdd(type, found) : null;
    }

    private MixerGroup? FindMixerGroup(string path) => Mixers.Select(mixer => mixer.Find(path)).FirstOrDefault(group => group is not null);

    private static string? FolderOf(ContentFile file) => Path.GetDirectoryName(file.Path);

    private static ContentError[] InOrder(IEnumerable<ContentError> errors) =>
        [.. errors.Distinct().OrderBy(error => error.File, StringComparer.Ordinal).ThenBy(error => error.Line).ThenBy(error => error.Column)];

    /// <summary>Adds a file; gives the reason if that is not possible.</summary>
    private string? Add(string path, Func<byte[]> read)
    {
        var fileName = Path.GetFileName(path);
        if (!fileName.EndsWith(".yaml", StringComparison.Ordinal))
        {
            _otherFiles[path] = read;
            _otherFiles.TryAdd(fileName, read);
            return null;
        }
        var words = fileName.Split('.');
        var kind = words.Length > 2 ? words[^2] : "";
        string[] kinds = [ContentKind.Scene, ContentKind.Prefab, ContentKind.Settings, .. _types.Described.Names];
        if (!kinds.Contains(kind))
            return $"There is no kind of file '{kind}'.{Suggestion.For(kind, kinds)}";
        var name = string.Join('.', words[..^2]);
        var other = _shelf.Add(new ContentFile(path, name, kind, () => new StreamReader(new MemoryStream(read())).ReadToEnd()));
        return other is null ? null : $"'{other.Path}' has the same name.";
    }

    /// <summary>Reads a file ahead of time. Threads that need a file now go first.</summary>
    private void LoadAhead(ContentFile file)
    {
        SpinWait.SpinUntil(() => _waiting == 0);
        try
        {
            lock (_lock)
                _loader.Load(file);
        }
        catch (Exception)
        {
            // The fault is reported when the file is needed.
        }
    }

    private ContentFile? FindFaultless(string kind, string name)
    {
        // A file that was found before is given at once, even while another thread reads a new one.
        if (_shelf.Find(kind, name) is { IsFaultless: true } known)
            return known;
        Interlocked.Increment(ref _waiting);
        lock (_lock)
        {
            Interlocked.Decrement(ref _waiting);
            var file = _loader.Find(kind, name);
            if (file is null || file.IsFaultless)
                return file;
            if (InOrder([.. file.OpenEnds, .. MistakesIn(file, [])]) is { Length: > 0 } mistakes)
                throw new ContentException(mistakes);
            file.IsFaultless = true;
            return file;
        }
    }

    /// <summary>The mistakes of a file and of everything it uses.</summary>
    private static IEnumerable<ContentError> MistakesIn(ContentFile file, HashSet<ContentFile> seen) => !seen.Add(file) ? [] :
        [.. file.Errors, .. file.Copies.SelectMany(copied => copied.OpenEnds), .. file.Uses.SelectMany(used => MistakesIn(used, seen))];
}
