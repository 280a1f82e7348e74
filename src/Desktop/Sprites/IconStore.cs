using System.Collections.Concurrent;

namespace Tidemark.Desktop.Sprites;

/// <summary>Makes the icons of models, mostly on other threads, and keeps them on the disk for the next start.</summary>
internal sealed class IconStore(IGraphicsDevice device, BakeCache cache)
{
    /// <summary>Pixels along each side of an icon as it is made. Mostly it is shown smaller.</summary>
    public const int Side = 256;

    /// <summary>To be raised when icons change their look, so that they are made anew.</summary>
    private const int Edition = 1;

    private readonly ModelCamera _camera = new(device, Side);
    private readonly ConcurrentQueue<Task> _drawings = [];

    /// <summary>The icons that are being made now.</summary>
    private readonly ConcurrentDictionary<ModelRecipe, Task<Color32[]>> _icons = [];

    /// <summary>Reads the icon of a model from the disk, or makes it.</summary>
    /// <param name="side">Pixels from side to side.</param>
    public async Task<Color32[]> Find(ModelRecipe model, int side = Side)
    {
        var icon = await _icons.GetOrAdd(model, _ => Task.Run(() => Make(model))).ConfigureAwait(false);
        _icons.TryRemove(model, out _);
        return side == Side ? icon : Pixels.Shrink(icon, Side, side);
    }

    /// <summary>Draws the next model that waits for its icon.</summary>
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
