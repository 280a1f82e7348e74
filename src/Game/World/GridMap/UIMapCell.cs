using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of land on the grid map.</summary>
public sealed class UIMapCell : TypedFactoryProduct<string>
{
    /// <param name="position">The place in the level.</param>
    public static UIMapCell Create(string id, Vector3 position)
    {
        var cell = UIMapCellFactory.Instance.Create(id);
        cell.Initialize(position);
        return cell;
    }

    public void Initialize(Vector3 position) => Transform.LocalPosition = UIMap.PlaceOf(position);
}
