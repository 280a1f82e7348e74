using System.Numerics;

namespace Tidemark.Game;

// What the camera sees of the ground, and how far it may go.
public sealed partial class InteriorDragCamera
{
    private const float RoomWidth = 11.6f;                  // metres; how wide the room looks to the camera at its front edge
    private const float RoomHeight = 11.4f;                 // metres; how high the room looks to the camera, with some space above and below

    /// <summary>Where a ray meets the ground; a point far away when the ray goes over the horizon.</summary>
    public Vector3 GetIntersectionPoint(Ray ray) => ray.AtHeight(0) is { } point && Vector3.Distance(point, ray.Origin) <= _maxHorizonFallbackDistance
        ? point
        : (ray.Origin + Vectors.Direction(ray.Direction with { Y = 0 }) * _maxHorizonFallbackDistance) with { Y = 0 };

    /// <inheritdoc cref="GetIntersectionPoint"/>
    public Vector2 GetIntersection2d(Ray ray) => ProjectVector3(GetIntersectionPoint(ray));

    /// <summary>The way on the ground between two points of the screen.</summary>
    public Vector3 GetDragVector(Vector2 start, Vector2 current) => GetIntersectionPoint(Camera!.ScreenToRay(current)) - GetIntersectionPoint(Camera.ScreenToRay(start));

    /// <summary>The nearest place where the camera may stand.</summary>
    /// <param name="includeSpringBackMargin">Whether to allow only places where the camera stays when nobody drags it.</param>
    public Vector3 GetClampToBoundaries(Vector3 place, bool includeSpringBackMargin = false)
    {
        var margin = includeSpringBackMargin ? CamOverdragMargin2d : Vector2.Zero;
        var (min, max) = (CamPosMin + margin, CamPosMax - margin);
        return new Vector3(Numbers.Clamp(place.X, min.X, max.X), place.Y, Numbers.Clamp(place.Z, min.Y, max.Y));
    }

    private static Vector2 ProjectVector3(Vector3 point) => new(point.X, point.Z);
    private static Vector3 UnprojectVector2(Vector2 way) => new(way.X, 0, way.Y);

    /// <summary>The place of the camera from which the whole room is seen in the free part of the window.</summary>
    private Vector3? FindPlace()
    {
        if (_free is not { } free || HomeRoomSet.Instance?.CurrentRoom is not { } room)
            return null;
        var (camera, canvas) = (Camera!, GetComponentInParent<Canvas>()!);
        var (low, high) = (Seen(free.Rect.Min), Seen(free.Rect.Max));
        var pixelsAtOneMetre = World.Platform.Window.Size.Y / (2 * MathF.Tan(float.DegreesToRadians(camera.FieldOfView) / 2));
        var distance = pixelsAtOneMetre * MathF.Max(RoomWidth / (high.X - low.X), RoomHeight / (high.Y - low.Y));
        var way = camera.ScreenToRay((low + high) / 2).Direction;
        var middle = room.Bounds.Center with { Y = room.Bounds.Min.Y + 0.6f };
        return middle - way / Vector3.Dot(way, CameraTransform.Forward) * MathF.Max(distance, GameSettings.Instance.HomeDesignCameraDistance);

        Vector2 Seen(Vector2 corner) => canvas.GetScreenPoint(free.Transform.TransformPoint(new Vector3(corner, 0)));
    }

    /// <param name="isPlaceBest">Whether the camera comes back to its present place after each drag.</param>
    private void ComputeCamBoundaries(bool isPlaceBest)
    {
        if (_useUntransformedCamBoundary)
        {
            (CamPosMin, CamPosMax) = (_boundaryMin, _boundaryMax);
            return;
        }
        var (camera, size, here) = (Camera!, World.Platform.Window.Size, ProjectVector3(CameraTransform.Position));
        var (low, high) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var edge in (ReadOnlySpan<Vector2>)[new(1, 0.5f), new(0, 0.5f), new(0.5f, 1), new(0.5f, 0)])
        {
            var point = GetIntersection2d(camera.ScreenToRay(edge * size));
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        var (min, max) = isPlaceBest ? (here, here) : (_boundaryMin + here - low, _boundaryMax + here - high);
        for (var axis = 0; axis < 2; axis++)
        {
            if (max[axis] - min[axis] >= 2 * CamOverdragMargin2d[axis])
                continue;
            var middle = (min[axis] + max[axis]) / 2;
            (min[axis], max[axis]) = (middle - CamOverdragMargin2d[axis], middle + CamOverdragMargin2d[axis]);
        }
        (CamPosMin, CamPosMax) = (min, max);
    }

    /// <summary>The way from the margin back to where the camera may stay.</summary>
    private Vector2 ComputeOverdragSpringBackVector(Vector2 place)
    {
        var way = Vector2.Zero;
        for (var axis = 0; axis < 2; axis++)
        {
            var (low, high) = (CamPosMin[axis] + CamOverdragMargin2d[axis], CamPosMax[axis] - CamOverdragMargin2d[axis]);
            way[axis] = place[axis] < low ? low - place[axis] : place[axis] > high ? high - place[axis] : 0;
            if (way[axis] != 0)
                _cameraScrollVelocity[axis] = 0;
        }
        return way;
    }
}
