using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// A box that says what the places in it are for. Where there is nothing to stand on, such as at a bridge or on the sea, the box itself
/// is a floor at the height of its centre. Water never covers land.
/// </summary>
public sealed class NavArea : Component
{
    [Authored(IsMain = true)] private NavAreaMask _area = new(1);
    [Authored] private Vector3 _size = Vector3.One;
    [Authored] private Vector3 _center;

    /// <summary>The bit of the area. A change of it or of the size counts from the next <see cref="NavSurface.Build"/> on.</summary>
    public int Area { get => _area; set => _area = new NavAreaMask(value); }

    public Vector3 Size { get => _size; set => _size = value; }

    internal Hull Hull => Hull.Box(Transform.LocalToWorld, _center, _size);
}
