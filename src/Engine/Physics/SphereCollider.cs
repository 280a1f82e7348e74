using System.Numerics;

namespace Tidemark.Engine;

public sealed class SphereCollider : ConvexCollider
{
    [Authored(IsMain = true)] private float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkChanged();
        }
    }

    private protected override Hull FindHull(in Matrix4x4 place) => Hull.Capsule(place, Center, _radius, 0);
}
