namespace Tidemark.Game;

/// <summary>Fits the camera on the same object to the shape of the window.</summary>
public sealed class GameCamera : Singleton<GameCamera>
{
    [Authored] private float _referenceWidth = 1080;
    [Authored] private float _referenceHeight = 1920;
    [Authored] private float _horizontalFov = 35.9834f;
    [Authored] private float _orthographicSize = 960;
    [Authored] private Camera? _camera;

    private float _authoredFov;

    /// <summary>Raised with the new vertical angle.</summary>
    public event Action<float>? FovChanged;

    /// <summary>Raised with the new half height of an orthographic camera.</summary>
    public event Action<float>? OrthographicSizeChanged;

    public Camera Camera => _camera ??= GetComponent<Camera>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no camera.");
    public float ReferenceScreenAspect => _referenceWidth / _referenceHeight;

    [Obsolete("Use ReferenceScreenAspect instead.")]
    public float ReferenceScreenSize => ReferenceScreenAspect;

    /// <summary>Angles in degrees; the aspect is the width divided by the height.</summary>
    public static float CalculateVerticalFov(float horizontalFov, float aspect) => Widen(horizontalFov, 1 / aspect);

    /// <inheritdoc cref="CalculateVerticalFov"/>
    public static float CalculateHorizontalFov(float verticalFov, float aspect) => Widen(verticalFov, aspect);

    /// <summary>The half height of an orthographic camera in this window.</summary>
    public float CalculateOrthographicSize(float baseSize)
    {
        var screen = World.Platform.Window.Size;
        return MathF.Min(baseSize, ReferenceScreenAspect * baseSize * screen.Y / screen.X);
    }

    protected override void OnCreated() => _authoredFov = Camera.FieldOfView;

    protected override void OnEnabled()
    {
        World.Platform.Window.Resized += Adapt;
        Adapt();
    }

    protected override void OnDisabled() => World.Platform.Window.Resized -= Adapt;

    private static float Widen(float degrees, float factor) => float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(degrees) / 2) * factor));

    private void Adapt()
    {
        // A window without a height has no shape to follow.
        var screen = World.Platform.Window.Size;
        if (screen.X <= 0 || screen.Y <= 0)
            return;
        var fov = screen.X / screen.Y > ReferenceScreenAspect ? _authoredFov : CalculateVerticalFov(_horizontalFov, Camera.Aspect);
        if (Camera.FieldOfView != fov)
        {
            Camera.FieldOfView = fov;
            FovChanged?.Invoke(fov);
        }
        var size = CalculateOrthographicSize(_orthographicSize);
        if (Camera.HalfHeight == size)
            return;
        Camera.HalfHeight = size;
        OrthographicSizeChanged?.Invoke(size);
    }
}
