using System.Collections.Concurrent;

namespace Tidemark.Desktop.Sprites;

/// <summary>
/// Makes the icons of models without keeping anybody waiting: baking, framing and the disk are left to other threads, and the
/// graphics card draws one model between two pictures. The next start finds them on the disk.
/// </summary>
internal sealed class IconStore(IGraphicsDevice device, BakeCache cache)
{
    /// <summary>Pixels from side to side.</summary>
    public const int Side = 256;

    /// <summary>Rises when icons are to look different.</summary>
    private const int Edition = 1;

    private readonly ModelCamera _camera = new(device, Side);
    private readonly ConcurrentQueue<Task> _drawings = [];
    private readonly ConcurrentDictionary<ModelRecipe, Task<Color32[]>> _icons = [];

    /// <summary>The icon of a model, begun when first asked for.</summary>
    public Task<Color32[]> Find(ModelRecipe model) => _icons.GetOrAdd(model, _ => Task.Run(() => Make(model)));

    /// <summary>Draws the next model that is ready for it.</summary>
    public void DrawNext()
    {
        if (_drawings.TryDequeue(out var drawing))
            drawing.RunSynchronously();
    }

    private async Task<Color32[]> Make(ModelRecipe model)
    {
        var key = BakeKey.Of("icon", Edition, model.Key);
        if (cache.Read(key) is { } file)
            return Png.Decode(file, out _, out _);

        var mesh = model.ShadedMesh(cache);
        var drawing = new Task<Color32[]>(() => _camera.Take(mesh, model.Front, model.Tilt), TaskCreationOptions.RunContinuationsAsynchronously);
        _drawings.Enqueue(drawing);
        var icon = IconFrame.Add(await drawing.ConfigureAwait(false), Side);
        cache.Write(key, Png.Encode(icon, Side, Side));
        return icon;
    }
}
