using System.Numerics;

namespace Tidemark.Engine;

public sealed class BoxCollider : ConvexCollider
{
    [Authored(IsMain = true)] private Vector3 _size = Vector3.One;

    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            MarkChanged();
        }
    }

    private protected override Hull FindHull(in Matrix4x4 place) => Hull.Box(place, Center, _size);
}
