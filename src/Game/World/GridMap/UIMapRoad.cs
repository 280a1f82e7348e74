using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of path for the grid map, which shows no paths so far.</summary>
public sealed class UIMapRoad : TypedFactoryProduct<UIMapRoadType>
{
    /// <param name="position">The place in the level.</param>
    public static UIMapRoad Create(UIMapRoadType type, Vector3 position)
    {
        var road = UIMapRoadFactory.Instance.Create(type);
        road.Initialize(position);
        return road;
    }

    public void Initialize(Vector3 position) => Transform.LocalPosition = UIMap.PlaceOf(position);
}
