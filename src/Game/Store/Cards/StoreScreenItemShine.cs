namespace Tidemark.Game;

/// <summary>Makes something on a card look precious, with a glow and rays behind it.</summary>
public sealed class StoreScreenItemShine : BreathingRays
{
    [Authored] private BaseSpriteImage _rays = null!;
    [Authored] private Graphic _bodyBackground = null!;
    [Authored] private Graphic _bodyForeground = null!;         // does not grow and shrink with the glow
    [Authored] private float _bodyMinScale = 0.95f;
    [Authored] private float _bodyMaxScale = 1.05f;

    public Sprite? RaysSprite { get => _rays.Sprite; set => _rays.Sprite = value; }
    public Color BodyBackgroundColor { get => _bodyBackground.Color; set => _bodyBackground.Color = value; }
    public Color BodyForegroundColor { get => _bodyForeground.Color; set => _bodyForeground.Color = value; }
    public float BodyMinScale { get => _bodyMinScale; set => _bodyMinScale = value; }
    public float BodyMaxScale { get => _bodyMaxScale; set => _bodyMaxScale = value; }

    protected override BaseSpriteImage Rays => _rays;
    protected override Transform Light => _bodyBackground.Transform;
    protected override MinMax LightScale => new(_bodyMinScale, _bodyMaxScale);
}
