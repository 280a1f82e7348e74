using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns a star of rays and lets two spots of light flicker with it, also while the game is paused.</summary>
public sealed class ShiningRaysController : Component
{
    private static readonly MinMax FlickerTime = new(0.1f, 0.3f);       // seconds

    [Authored] private RaysImage _raysImage = null!;
    [Authored] private Graphic _backgroundSpot = null!;
    [Authored] private Graphic _foregroundSpot = null!;
    [Authored] private float _spotMinScale = 0.95f;
    [Authored] private float _spotMaxScale = 1.05f;
    [Authored] private float _raysRotationSpeed = 30;                   // degrees a second
    [Authored] private bool _raysOnTop;

    private Routine? _blinking;

    public RaysImage RaysImage => _raysImage;
    public Color RaysColor { get => _raysImage.Color; set => _raysImage.Color = value; }
    public Color BackgroundSpotColor { get => _backgroundSpot.Color; set => _backgroundSpot.Color = value; }
    public Color ForegroundSpotColor { get => _foregroundSpot.Color; set => _foregroundSpot.Color = value; }
    public float SpotMinScale { get => _spotMinScale; set => _spotMinScale = value; }
    public float SpotMaxScale { get => _spotMaxScale; set => _spotMaxScale = value; }
    public float RaysRotationSpeed { get => _raysRotationSpeed; set => _raysRotationSpeed = value; }

    public void MoveRaysOnTop() => _raysImage.Transform.SiblingIndex = _raysImage.Transform.Parent!.ChildCount - 1;
    public void MoveRaysOnBack() => _raysImage.Transform.SiblingIndex = 0;

    protected override void OnEnabled()
    {
        _blinking = StartRoutine(Blink());
        if (_raysOnTop)
            MoveRaysOnTop();
        else
            MoveRaysOnBack();
    }

    protected override void OnDisabled()
    {
        _blinking?.Stop();
        _blinking = null;
    }

    protected override void OnUpdate()
    {
        var turn = float.DegreesToRadians(_raysRotationSpeed * World.Clock.UnscaledDeltaTime);
        _raysImage.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            var start = _backgroundSpot.Transform.LocalScale.X;
            var end = World.Random.Range(_spotMinScale, _spotMaxScale);
            var duration = World.Random.Range(FlickerTime);
            for (var elapsed = 0f; elapsed < duration;)
            {
                elapsed += World.Clock.UnscaledDeltaTime;
                var scale = new Vector3(float.Lerp(start, end, MathF.Min(1, elapsed / duration)));
                _backgroundSpot.Transform.LocalScale = _foregroundSpot.Transform.LocalScale = scale;
                yield return Wait.Frame;
            }
        }
    }
}
