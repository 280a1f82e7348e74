using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place that the camera can follow.</summary>
public sealed class CameraTarget : Component, ICameraTarget
{
    [Authored(IsMain = true)] private float _distance = 24;
    [Authored] private float _width;                // metres that must be in the picture, however narrow the window

    public float Distance => Math.Max(_distance, GetWholeDistance());
    public Vector3 Position => Transform.Position;

    private float GetWholeDistance()
    {
        var screen = World.Platform.Window.Size;
        if (_width == 0 || screen.X <= 0 || screen.Y <= 0 || GameplayCamera.Instance is not { } camera)
            return 0;
        var angle = GameplayCamera.CalculateHorizontalFov(camera.Camera.FieldOfView, screen.X / screen.Y);
        return _width / 2 / MathF.Tan(float.DegreesToRadians(angle / 2));
    }
}
