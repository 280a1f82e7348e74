using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns its object towards a camera, but upside down. A picture below it has to stand on its head to be seen the right way up.</summary>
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
