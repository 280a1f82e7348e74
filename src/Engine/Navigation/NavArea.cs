using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A box that says who can walk or sail in it. Where there is nothing to stand on, the box itself is a floor at the height of its centre.</summary>
public sealed class NavArea : Component
{
    [Authored(IsMain = true)] private NavAreaMask _area = new(1);
    [Authored] private Vector3 _size = Vector3.One;
    [Authored] private Vector3 _center;

    /// <summary>What kind of place the box is, as one bit of a <see cref="NavAreaMask"/>. A change counts from the next <see cref="NavSurface.Build"/> on.</summary>
    public int Area { get => _area; set => _area = new NavAreaMask(value); }

    public Vector3 Size { get => _size; set => _size = value; }

    internal Hull Hull => Hull.Box(Transform.LocalToWorld, _center, _size);
}
