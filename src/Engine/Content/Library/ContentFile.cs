namespace Tidemark.Engine;

/// <summary>A content file that the library knows, and what was made of it.</summary>
internal sealed class ContentFile(string path, string name, string kind, Func<string> read)
{
    private volatile bool _isFaultless;

    public string Path { get; } = path;
    public string Name { get; } = name;
    public string Kind { get; } = kind;
    public ContentFileState State { get; set; }

    /// <summary>The template of a scene or prefab, or the object that the file describes.</summary>
    public object? Result { get; set; }

    /// <summary>The file's own mistakes.</summary>
    public List<ContentError> Errors { get; } = [];

    /// <summary>Values that a prefab leaves open for the files that build on it. They are mistakes if the game copies the prefab as it is.</summary>
    public List<ContentError> OpenEnds { get; } = [];

    public HashSet<ContentFile> Uses { get; } = [];

    /// <summary>The prefabs that this file names for the game to copy just as they are.</summary>
    public HashSet<ContentFile> Copies { get; } = [];

    /// <summary>Whether other files build on this prefab.</summary>
    public bool IsBase { get; set; }

    /// <summary>Whether this file and all that it uses are known to be free of mistakes.</summary>
    public bool IsFaultless { get => _isFaultless; set => _isFaultless = value; }

    public string Read() => read();

    /// <summary>Keeps only the first mistake at a place, which mostly causes the others.</summary>
    public void Report(ContentPlace place, string message)
    {
        if (!Errors.Exists(error => error.Line == place.Line && error.Column == place.Column))
            Errors.Add(new ContentError(Path, place.Line, place.Column, message));
    }
}
