using System.Numerics;

namespace Tidemark.Game;

/// <summary>A sample of a floor, shown where the player can buy or find this floor.</summary>
public sealed class HomeFloor : HomeProduct
{
    public static HomeFloor Create(string id, Vector3 position)
    {
        var floor = (HomeFloor)HomeFloorFactory.Instance.Create(id);
        floor.Transform.Position = position;
        return floor;
    }
}
