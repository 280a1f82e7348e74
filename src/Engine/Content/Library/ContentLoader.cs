namespace Tidemark.Engine;

/// <summary>Turns content files into templates and objects when they are first needed.</summary>
internal sealed class ContentLoader(ContentShelf shelf, ContentTypes types)
{
    private readonly Lock _copying = new();

    public ContentTypes Types { get; } = types;

    public IEnumerable<string> Names(string kind) => shelf.Names(kind);

    /// <summary>Finds a file, and reads it if that has not begun yet.</summary>
    public ContentFile? Find(string kind, string name)
    {
        var file = kind == ContentKind.Settings ? shelf.FindSettings(name).FirstOrDefault() : shelf.Find(kind, name);
        if (file is not null)
            Load(file);
        return file;
    }

    /// <summary>A colour of the palette by name, and the file that it comes from.</summary>
    public (Color Color, ContentFile Palette)? FindColor(string name)
    {
        foreach (var file in shelf.Files)
        {
            if (file.Kind != ContentKind.Palette)
                continue;
            Load(file);
            if (file.Result is NamedColors colors && colors.Find(name) is { } color)
                return (color, file);
        }
        return null;
    }

    public IEnumerable<string> ColorNames() =>
        shelf.Files.Select(file => file.Result).OfType<NamedColors>().SelectMany(colors => colors.Colors.Keys);

    /// <summary>Copies a template or an object of the running game. Only one thread may copy at a time, since the original points to its copy until that is complete.</summary>
    public T Copy<T>(T original) where T : Component
    {
        lock (_copying)
            return Cloner.Clone(original);
    }

    public void Load(ContentFile file)
    {
        if (file.State != ContentFileState.Unread)
            return;
        try
        {
            if (file.Kind == ContentKind.Settings)
                LoadSettings(ContentShelf.ClassOf(file));
            else
                LoadOne(file);
        }
        catch
        {
            // The code of a component or asset has failed. The file counts as unread, so that the next caller gets the same error.
            file.State = ContentFileState.Unread;
            throw;
        }
    }

    /// <summary>The prefabs whose names occur among the texts of a file.</summary>
    public IEnumerable<ContentFile> FindPrefabsNamedIn(ContentFile file)
    {
        return Words(ContentParser.Parse(file.Read(), static (_, _) => { })).Distinct().Select(word => shelf.Find(ContentKind.Prefab, word)).OfType<ContentFile>();

        static IEnumerable<string> Words(ContentNode node) =>
        [
            .. node.Text is { } text ? [text] : Array.Empty<string>(),
            .. node.Items?.SelectMany(Words) ?? [],
            .. node.Entries?.SelectMany(entry => Words(entry.Value)) ?? [],
        ];
    }

    private void LoadOne(ContentFile file)
    {
        file.State = ContentFileState.Reading;
        var body = Parse(file);
        if (file.Kind == ContentKind.Scene)
            new TemplateBuilder(this, file).BuildScene(body);
        else if (file.Kind == ContentKind.Prefab)
            new TemplateBuilder(this, file).BuildPrefab(body);
        else
            Describe(file, body);
        file.State = ContentFileState.Read;
    }

    private static ContentNode Parse(ContentFile file)
    {
        try
        {
            return ContentParser.Parse(file.Read(), file.Report);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            file.Report(ContentPlace.Start, $"The file cannot be read: {error.Message}");
            return new ContentNode(ContentPlace.Start);
        }
    }

    private void Describe(ContentFile file, ContentNode body)
    {
        var described = Activator.CreateInstance(Types.Described.Find(file.Kind)!, nonPublic: true)!;
        file.Result = described;
        var reader = new ValueReader(this, file);
        reader.Fill(described, body, null);
        new OpenEnds(file, reader.Places, file.Errors).Find(described);
        if (described is IContentAsset asset)
            Announce([file], () => asset.OnLoaded(file.Name));
    }

    /// <summary>All files of one settings class fill the same object.</summary>
    private void LoadSettings(string className)
    {
        var parts = shelf.FindSettings(className);
        var type = Types.Settings.Find(className);
        var asset = type is null ? null : (SettingsAsset)Activator.CreateInstance(type, nonPublic: true)!;
        foreach (var part in parts)
        {
            part.State = ContentFileState.Reading;
            part.Result = asset;
            // A file that uses these settings uses all of their files, with their mistakes.
            part.Uses.UnionWith(parts);
        }
        var places = new PlaceBook();
        foreach (var part in parts)
        {
            if (asset is null)
                part.Report(ContentPlace.Start, $"There is no settings class '{className}'.{Suggestion.For(className, Types.Settings.Names)}");
            else
                new ValueReader(this, part, places).Fill(asset, Parse(part), null);
            part.State = ContentFileState.Read;
        }
        if (asset is null)
            return;
        new OpenEnds(parts[0], places, parts[0].Errors).Find(asset);
        Announce(parts, asset.OnLoaded);
    }

    /// <summary>Tells an object that all its values are set, unless some are wrong.</summary>
    private static void Announce(List<ContentFile> files, Action onLoaded)
    {
        if (files.Exists(file => file.Errors.Count > 0))
            return;
        try
        {
            onLoaded();
        }
        catch (FormatException error)
        {
            files[0].Report(ContentPlace.Start, error.Message);
        }
    }
}
