using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece for the home outside of the editor: furniture, a floor or walls.</summary>
public abstract class HomeProduct : TypedFactoryProduct<string>
{
    /// <summary>Lays the look of a new piece on the ground. It belongs to the player already.</summary>
    /// <returns>None outside of the home, where there are no pieces to show.</returns>
    public static HomeProduct? CreateDrop(string id, Vector3 position) => null;
}
