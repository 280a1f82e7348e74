using System.Globalization;

namespace Tidemark.Game;

/// <summary>Names things of a level for the save. If you move or rename a thing, or change its order among its siblings, the save no longer knows it.</summary>
internal static class PlaceId
{
    // Written alike on every computer, or the save would not find the same things there.
    public static string Of(Component thing) => string.Create(CultureInfo.InvariantCulture,
        $"{thing.SceneObject.Scene?.Name}-{thing.Transform.Position.LengthSquared():G7}-{thing.SceneObject.Name}-{thing.Transform.SiblingIndex}");
}
