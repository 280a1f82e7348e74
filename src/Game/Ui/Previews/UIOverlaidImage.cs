namespace Tidemark.Game;

/// <summary>An image whose colours are replaced by two others, as far as wanted.</summary>
public sealed class UIOverlaidImage : Image
{
    private const float Tolerance = 1e-5f;

    [Authored] private float _overlayIntensity;
    [Authored] private Color _overlayDarkestColor;
    [Authored] private Color _overlayBrightestColor = Color.White;

    private readonly Material _ownMaterial = new() { Name = "Overlay", Paint = Paint.Overlay };

    /// <summary>How far the colours are replaced: 0 shows the image's own, 1 only the two others.</summary>
    public float OverlayIntensity
    {
        get => _overlayIntensity;
        set
        {
            if (MathF.Abs(_overlayIntensity - value) < Tolerance)
                return;
            _overlayIntensity = value;
            MarkMaterial();
        }
    }

    public Color OverlayDarkestColor { get => _overlayDarkestColor; set => Repaint(ref _overlayDarkestColor, value); }
    public Color OverlayBrightestColor { get => _overlayBrightestColor; set => Repaint(ref _overlayBrightestColor, value); }

    protected override Material Drawn(Material? given)
    {
        _ownMaterial.Set("_OverlayIntensity", _overlayIntensity);
        _ownMaterial.Set("_OverlayDarkestColor", _overlayDarkestColor);
        _ownMaterial.Set("_OverlayBrightestColor", _overlayBrightestColor);
        return _ownMaterial;
    }
}
