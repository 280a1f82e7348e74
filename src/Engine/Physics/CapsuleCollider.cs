using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A pillar with round ends, along the Y axis of its object.</summary>
public sealed class CapsuleCollider : ConvexCollider
{
    [Authored(IsMain = true)] private float _radius = 0.5f;
    [Authored] private float _height = 2;

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkChanged();
        }
    }

    /// <summary>The height from end to end.</summary>
    public float Height
    {
        get => _height;
        set
        {
            _height = value;
            MarkChanged();
        }
    }

    private protected override Hull FindHull(in Matrix4x4 place) => Hull.Capsule(place, Center, _radius, _height);
}
