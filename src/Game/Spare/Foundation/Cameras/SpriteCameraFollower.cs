using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns its object towards a camera, but upside down.</summary>
public sealed class SpriteCameraFollower : Component
{
    [Authored(IsMain = true)] private Camera? _camera;

    public Camera? Camera => _camera.IsAlive() ? _camera : _camera = World.Find<IGameplayCamera>()?.Camera;

    protected override void OnLateUpdate()
    {
        if (Camera is { } camera)
            Transform.LookAlong(camera.Transform.Position - Transform.Position, -Vector3.UnitY);
    }
}
