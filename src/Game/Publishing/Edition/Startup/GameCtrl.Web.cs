namespace Tidemark.Game.Edition;

// Loads pictures, objects from content, and pages of the web.
public sealed partial class GameCtrl
{
    /// <summary>Passes on a PNG picture that came with the game; null if it cannot be loaded.</summary>
    public void LoadStreamingAsset(string assetPath, Action<Texture?>? callback)
    {
        if (string.IsNullOrWhiteSpace(assetPath))
            callback?.Invoke(null);
        else
            StartRoutine(Later(() => callback?.Invoke(ReadTexture(assetPath, ReadAsset(assetPath)))));
    }

    /// <summary>Passes on the text of a web page; an empty one if the page cannot be loaded.</summary>
    public void LoadWebText(string url, Action<string>? onLoaded) => LoadWebResource(url, body => onLoaded?.Invoke(ReadText(body) ?? ""));

    /// <summary>Passes on a PNG picture from the web; null if it cannot be loaded.</summary>
    public void LoadWebTexture(string url, Action<Texture?>? onLoaded) => LoadWebResource(url, body => onLoaded?.Invoke(ReadTexture(url, body)));

    /// <summary>Passes on the bytes at a web address; null if they cannot be loaded.</summary>
    public void LoadWebResource(string url, Action<byte[]?>? onLoaded) => StartRoutine(Fetch(url, onLoaded));

    /// <summary>The text of a web page. The game stands still while it loads.</summary>
    public string LoadWebText(string url) => ReadText(WebPages.Current.Load(url)) ?? "";

    /// <summary>A PNG picture from the web; null if it cannot be loaded. The game stands still while it loads.</summary>
    public Texture? LoadWebTexture(string url) => ReadTexture(url, WebPages.Current.Load(url));

    /// <summary>Finds an object in the content by its name, which may be written like a path.</summary>
    public T? LoadResource<T>(string path) where T : EngineObject => Resources.Find<T>(path);

    /// <summary>Passes on an object from the content a tick later, or at once if it was loaded this way before.</summary>
    public void LoadResource<T>(string path, Action<T?>? callback) where T : EngineObject
    {
        if (Run.Prefabs.TryGetValue(path, out var known))
        {
            callback?.Invoke(known as T);
            return;
        }
        StartRoutine(Later(() =>
        {
            var loaded = Resources.Find<T>(path);
            if (loaded is not null)
                Run.Prefabs[path] = loaded;
            callback?.Invoke(loaded);
        }));
    }

    /// <summary>As <see cref="LoadResource{T}(string, Action{T})"/>, for prefabs.</summary>
    public void LoadResourceAsync(string path, Action<SceneObject?>? callback) => LoadResource(path, callback);

    private IEnumerator<Wait> Fetch(string url, Action<byte[]?>? onLoaded)
    {
        var page = WebPages.Current.LoadAsync(url);
        yield return Wait.For(page);
        if (page.Result is { } answer)
            onWebResponse(answer);
        onLoaded?.Invoke(page.Result?.Body);
    }

    private static Texture? ReadTexture(string source, byte[]? body)
    {
        if (body is null)
            return null;
        try
        {
            var pixels = Png.Decode(body, out var width, out var height);
            return new Texture(width, height) { Pixels = pixels };
        }
        catch (InvalidDataException error)
        {
            Log.Error($"The picture '{source}' cannot be read.", error);
            return null;
        }
    }
}
