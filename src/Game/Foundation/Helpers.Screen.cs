using System.Numerics;

namespace Tidemark.Game;

public static partial class Helpers
{
    /// <summary>Finds where a point of the level is seen, in the units of a box on the screen.</summary>
    public static bool WorldToScreenPoint(Vector3 position, Box box, out Vector2 point)
    {
        var camera = GameplayCameraOf(box.World);
        return box.TryGetLocalPoint(SeenAt(camera, position), UICamera.Instance?.Camera, out point);
    }

    /// <summary>Puts an element of the screen over a point of the level.</summary>
    public static void PlaceWorldToRectPoint(Transform element, Vector3 position)
    {
        if (element.Parent?.GetComponent<Box>() is { } parent && WorldToScreenPoint(position, parent, out var point))
            element.LocalPosition = new Vector3(point, 0);
    }

    private static Camera GameplayCameraOf(World world) =>
        world.Find<IGameplayCamera>()?.Camera ?? throw new InvalidOperationException("No loaded level has a gameplay camera.");

    private static Vector2 SeenAt(Camera camera, Vector3 position)
    {
        var seen = camera.WorldToScreen(position);
        if (seen.Z > 0 || camera.IsOrthographic)
            return new Vector2(seen.X, seen.Y);
        var place = camera.Transform;
        var side = place.InverseTransformDirection(position - place.Position);
        var direction = Vectors.Direction(new Vector2(side.X, side.Y));
        var size = camera.World.Platform.Window.Size;
        return size / 2 + (direction == Vector2.Zero ? -Vector2.UnitY : direction) * size.Length();
    }
}
