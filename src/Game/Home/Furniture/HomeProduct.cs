using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece for the home: furniture, a floor or a wall. The name of its object is its id.</summary>
public abstract class HomeProduct : TypedFactoryProduct<string>
{
    private static readonly string[] FurnitureTags = ["Floor", "Wall", "Tabletop"];

    public override string Type => Name;

    /// <summary>Drops a small copy of a new piece, to be picked up.</summary>
    /// <returns>Null outside of the home, where pieces exist only as plain models.</returns>
    public static HomeProduct? CreateDrop(string id, Vector3 position)
    {
        if (HomeRoomFactorySet.Instance is null || GameSettings.Instance.GetHomePartContentDescriptor(id) is not { } part
            || Create(part, position, Quaternion.Identity, Vector3.UnitX) is not { } product)
        {
            return null;
        }
        HomeProductPackResource.Create(product, isKnown: false);
        return product;
    }

    /// <summary>Creates a piece that is for sale, or that the hero can pick up. It belongs to no room.</summary>
    /// <param name="wallDirection">Where walls face.</param>
    public static HomeProduct? Create(HomePartContentDescriptor part, Vector3 position, Quaternion rotation, Vector3 wallDirection) => part.ScreenType switch
    {
        HomeScreenType.Floor when !IsFurniture(part) => HomeFloor.Create(part.Id, position),
        HomeScreenType.Floor or HomeScreenType.Interior or HomeScreenType.Decor => InteriorObject.Create(part.Id, position, rotation, null),
        HomeScreenType.Wall => HomeWall.Create(part.Id, position, wallDirection, isDoor: false),
        _ => null,
    };

    /// <summary>Whether the product is furniture. Content may list furniture among the floors.</summary>
    public static bool IsFurniture(HomePartContentDescriptor part) => FurnitureTags.Contains(part.Tag);
}
