using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place to follow.</summary>
public sealed class CameraTarget : Component, ICameraTarget
{
    [Authored(IsMain = true)] private float _distance = 24;

    public float Distance => _distance;
    public Vector3 Position => Transform.Position;
}
