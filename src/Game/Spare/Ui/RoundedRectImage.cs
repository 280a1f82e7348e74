namespace Tidemark.Game;

/// <summary>A panel whose corners are the four quarters of its sprite.</summary>
public sealed class RoundedRectImage : BaseSpriteImage
{
    private const float UsualRadius = 40;

    [Authored] private bool _isCornersLinked = true;
    [Authored] private float _radius = UsualRadius;
    [Authored] private float _leftBottomRadius = UsualRadius;
    [Authored] private float _leftTopRadius = UsualRadius;
    [Authored] private float _rigthTopRadius = UsualRadius;
    [Authored] private float _rightBottomRadius = UsualRadius;

    /// <summary>Whether all corners take <see cref="Radius"/>.</summary>
    public bool IsCornersLinked { get => _isCornersLinked; set => Reshape(ref _isCornersLinked, value); }

    public float Radius { get => _radius; set => SetRadius(ref _radius, value, isUsed: _isCornersLinked); }
    public float LeftBottomRadius { get => _leftBottomRadius; set => SetRadius(ref _leftBottomRadius, value, isUsed: !_isCornersLinked); }
    public float LeftTopRadius { get => _leftTopRadius; set => SetRadius(ref _leftTopRadius, value, isUsed: !_isCornersLinked); }
    public float RigthTopRadius { get => _rigthTopRadius; set => SetRadius(ref _rigthTopRadius, value, isUsed: !_isCornersLinked); }
    public float RightBottomRadius { get => _rightBottomRadius; set => SetRadius(ref _rightBottomRadius, value, isUsed: !_isCornersLinked); }

    protected override float SpriteWidth => 2 * MathF.Max(MathF.Max(Fit(0), Fit(1)), MathF.Max(Fit(2), Fit(3)));

    // The square in each corner of the panel, followed by the side to the next corner; at last the middle.
    private static ReadOnlySpan<byte> Triangles =>
    [
        0, 1, 3, 2, 3, 1,
        3, 2, 4, 5, 4, 2,
        7, 4, 6, 5, 6, 4,
        6, 5, 8, 11, 6, 8,
        10, 11, 9, 8, 9, 11,
        9, 8, 14, 15, 14, 8,
        13, 14, 12, 15, 12, 14,
        1, 12, 2, 15, 2, 12,
        2, 15, 5, 8, 5, 15,
    ];

    /// <param name="index">0 is the lower left corner. The others follow counterclockwise.</param>
    public float GetRadius(int index) => _isCornersLinked ? _radius : index switch
    {
        0 => _leftBottomRadius,
        1 => _rightBottomRadius,
        2 => _rigthTopRadius,
        3 => _leftTopRadius,
        _ => _radius,
    };

    protected override void Build(UiMesh mesh)
    {
        var (min, max) = Box.Rect;
        var (leftBottom, rightBottom, rightTop, leftTop) = (Fit(0), Fit(1), Fit(2), Fit(3));
        var shape = Begin(mesh);
        shape.AddCorner(min.X, min.Y, 0, 0);
        shape.AddCorner(min.X, min.Y + leftBottom, 0, 0.5f);
        shape.AddCorner(min.X + leftBottom, min.Y + leftBottom, 0.5f, 0.5f);
        shape.AddCorner(min.X + leftBottom, min.Y, 0.5f, 0);
        shape.AddCorner(max.X - rightBottom, min.Y, 0.5f, 0);
        shape.AddCorner(max.X - rightBottom, min.Y + rightBottom, 0.5f, 0.5f);
        shape.AddCorner(max.X, min.Y + rightBottom, 1, 0.5f);
        shape.AddCorner(max.X, min.Y, 1, 0);
        shape.AddCorner(max.X - rightTop, max.Y - rightTop, 0.5f, 0.5f);
        shape.AddCorner(max.X - rightTop, max.Y, 0.5f, 1);
        shape.AddCorner(max.X, max.Y, 1, 1);
        shape.AddCorner(max.X, max.Y - rightTop, 1, 0.5f);
        shape.AddCorner(min.X, max.Y - leftTop, 0, 0.5f);
        shape.AddCorner(min.X, max.Y, 0, 1);
        shape.AddCorner(min.X + leftTop, max.Y, 0.5f, 1);
        shape.AddCorner(min.X + leftTop, max.Y - leftTop, 0.5f, 0.5f);
        shape.AddTriangles(Triangles);
    }

    private float Fit(int corner) => MathF.Min(MathF.Min(Box.Rect.Width, Box.Rect.Height) / 2, GetRadius(corner));

    private void SetRadius(ref float field, float value, bool isUsed)
    {
        value = MathF.Max(0, value);
        if (field == value)
            return;
        field = value;
        if (isUsed)
            MarkShape();
    }
}
