namespace Tidemark.Game;

// The angle of view along the shorter side of the window is always the same, so that the picture does not jump while the player resizes the window.
public sealed partial class GameplayCamera
{
    [Authored] private float _referenceWidth = 1080;
    [Authored] private float _referenceHeight = 1920;
    [Authored] private float _horizontalFov = 35.9834f;     // degrees, in a tall window
    [Authored] private float _orthographicSize = 960;

    private float _authoredFov;

    /// <summary>Raised with the new vertical angle of view, in degrees.</summary>
    public event Action<float>? FovChanged;

    /// <summary>Raised with the new half height of the picture, for cameras without perspective.</summary>
    public event Action<float>? OrthographicSizeChanged;

    public float ReferenceScreenSize => _referenceWidth / _referenceHeight;
    public float ReferenceScreenAspect => _referenceWidth / _referenceHeight;

    /// <summary>Angles in degrees; the aspect is width by height.</summary>
    public static float CalculateVerticalFov(float horizontalFov, float aspect) => GameCamera.CalculateVerticalFov(horizontalFov, aspect);

    /// <inheritdoc cref="CalculateVerticalFov"/>
    public static float CalculateHorizontalFov(float verticalFov, float aspect) => GameCamera.CalculateHorizontalFov(verticalFov, aspect);

    protected override void OnCreated() => _authoredFov = Camera.FieldOfView;

    protected override void OnEnabled()
    {
        World.Platform.Window.Resized += Adapt;
        Adapt();
    }

    protected override void OnDisabled()
    {
        World.Platform.Window.Resized -= Adapt;
        World.Tweens.Kill(this);
    }

    private void Adapt()
    {
        var screen = World.Platform.Window.Size;
        if (screen.X <= 0 || screen.Y <= 0)
            return;
        var fov = screen.X >= screen.Y ? _authoredFov : CalculateVerticalFov(_horizontalFov, screen.X / screen.Y);
        if (Camera.FieldOfView != fov)
        {
            Camera.FieldOfView = fov;
            FovChanged?.Invoke(fov);
        }
        var halfHeight = MathF.Min(_orthographicSize, _orthographicSize * ReferenceScreenAspect * screen.Y / screen.X);
        if (Camera.HalfHeight == halfHeight)
            return;
        Camera.HalfHeight = halfHeight;
        OrthographicSizeChanged?.Invoke(halfHeight);
    }
}
