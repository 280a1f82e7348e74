namespace Tidemark.Engine;

/// <summary>A texture that is filled piece by piece. Its pixels are kept only on the graphics device, since they take much memory.</summary>
public sealed class PieceTexture(int width, int height) : Texture(width, height)
{
    private List<(PixelArea Area, Color32[] Pixels)> _fresh = [];
    private List<(PixelArea Area, Color32[] Pixels)> _taken = [];

    /// <summary>The smaller texture that this one replaces. The device copies its pixels and then lets go of it.</summary>
    public PieceTexture? Before { get; set; }

    /// <summary>A taller texture that takes the place and the pixels of this one.</summary>
    public PieceTexture Grow(int height) =>
        DeviceCopy is null ? new PieceTexture(Width, height) { Before = Before, _fresh = _fresh } : new PieceTexture(Width, height) { Before = this };

    /// <param name="pixels">Rows from the bottom up.</param>
    public void Write(PixelArea area, Color32[] pixels) => _fresh.Add((area, pixels));

    /// <summary>The pieces that were written since the last call, oldest first.</summary>
    public IReadOnlyList<(PixelArea Area, Color32[] Pixels)> TakeFresh()
    {
        _taken.Clear();
        (_fresh, _taken) = (_taken, _fresh);
        return _taken;
    }
}
