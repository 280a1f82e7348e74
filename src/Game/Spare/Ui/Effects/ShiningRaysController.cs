using System.Numerics;

namespace Tidemark.Game;

/// <summary>A star of rays with two spots of light that flicker together.</summary>
public sealed class ShiningRaysController : BreathingRays
{
    [Authored] private RaysImage _raysImage = null!;
    [Authored] private Graphic _backgroundSpot = null!;
    [Authored] private Graphic _foregroundSpot = null!;
    [Authored] private float _spotMinScale = 0.95f;
    [Authored] private float _spotMaxScale = 1.05f;

    public RaysImage RaysImage => _raysImage;
    public Color BackgroundSpotColor { get => _backgroundSpot.Color; set => _backgroundSpot.Color = value; }
    public Color ForegroundSpotColor { get => _foregroundSpot.Color; set => _foregroundSpot.Color = value; }
    public float SpotMinScale { get => _spotMinScale; set => _spotMinScale = value; }
    public float SpotMaxScale { get => _spotMaxScale; set => _spotMaxScale = value; }

    protected override BaseSpriteImage Rays => _raysImage;
    protected override Transform Light => _backgroundSpot.Transform;
    protected override MinMax LightScale => new(_spotMinScale, _spotMaxScale);

    protected override void ScaleLight(Vector3 scale)
    {
        base.ScaleLight(scale);
        _foregroundSpot.Transform.LocalScale = scale;
    }
}
