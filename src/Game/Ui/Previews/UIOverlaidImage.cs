namespace Tidemark.Game;

/// <summary>An image that can take other colours: one for what is dark in it, and one for what is bright.</summary>
public sealed class UIOverlaidImage : Image
{
    private const float Tolerance = 1e-5f;

    [Authored] private float _overlayIntensity;
    [Authored] private Color _overlayDarkestColor;
    [Authored] private Color _overlayBrightestColor = Color.White;

    private readonly Material _ownMaterial = new() { Name = "Overlay", Paint = Paint.Overlay };

    /// <summary>How strong the other colours are: 0 shows only the image's own, 1 none of them.</summary>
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
