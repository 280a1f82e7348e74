using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place that the camera can follow instead of the hero.</summary>
public sealed class IntroCameraTarget : Component, ICameraTarget
{
    [Authored] private float _distance = 20;                // metres

    public float Distance => _distance;
    public Vector3 Position => Transform.Position;
}
