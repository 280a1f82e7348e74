namespace Tidemark.Engine;

/// <summary>A picture that surfaces and widgets show: pixels of our own, or something that the device has drawn.</summary>
public class Texture(int width, int height)
{
    private PixelArea _changed;

    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Rows from the bottom up; none when only the device knows the pixels.</summary>
    public Color32[]? Pixels { get; init; }

    /// <summary>Rises with every change of <see cref="Pixels"/>, so that the device takes them anew.</summary>
    public int Version { get; private set; }

    /// <summary>What the renderer keeps for this texture.</summary>
    public object? DeviceCopy { get; set; }

    public void MarkChanged() => MarkChanged(new PixelArea(0, 0, Width, Height));

    public void MarkChanged(PixelArea area)
    {
        _changed = _changed.Include(area);
        Version++;
    }

    /// <summary>What has changed since the last call, so that the device takes no more than that.</summary>
    public PixelArea TakeChanges()
    {
        var changed = _changed;
        _changed = default;
        return changed;
    }
}
