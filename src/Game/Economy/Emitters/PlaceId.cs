using System.Globalization;

namespace Tidemark.Game;

/// <summary>Names things of a level by their place, name and order among their siblings, so that the save finds them again without an id of their own.</summary>
internal static class PlaceId
{
    // The number is written with seven digits, and alike in every language. So a save finds the same things on every computer.
    public static string Of(Component thing) => string.Create(CultureInfo.InvariantCulture,
        $"{thing.SceneObject.Scene?.Name}-{thing.Transform.Position.LengthSquared():G7}-{thing.SceneObject.Name}-{thing.Transform.SiblingIndex}");
}
