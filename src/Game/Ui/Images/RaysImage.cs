using System.Numerics;

namespace Tidemark.Game;

/// <summary>A star of rays around the pivot of its element.</summary>
public sealed class RaysImage : BaseSpriteImage
{
    private const int FewestRays = 2;

    [Authored] private int _raysCount = 6;
    [Authored] private float _rayWidth = 10;            // units at the tips
    [Authored] private float _innerRadius = 20;         // units from the middle to where the rays meet
    [Authored] private RaysImageMode _mode;
    [Authored] private bool _fillCenter;                // in the default mode the inner circle takes the colour of the sprite's middle

    public RaysImageMode Mode { get => _mode; set => Reshape(ref _mode, value); }
    public int RaysCount { get => _raysCount; set => Reshape(ref _raysCount, value); }
    public float RayWidth { get => _rayWidth; set => Reshape(ref _rayWidth, value); }
    public float InnerRadius { get => _innerRadius; set => Reshape(ref _innerRadius, value); }

    public float GetOuterRadius() => MathF.Min(Box.Rect.Width, Box.Rect.Height) * 0.5f;

    protected override void Build(UiMesh mesh)
    {
        if (_raysCount < FewestRays)
        {
            Log.Warning($"Wrong number of rays in object '{Name}'. It must be greater or equal to 2.");
            _raysCount = FewestRays;
        }
        var shape = Begin(mesh);
        var (outer, half) = (GetOuterRadius(), MathF.Tau / (2 * _raysCount));
        shape.AddCorner(0, 0, 0.5f, 0.5f);
        AddInner(ref shape, -half);
        var (before, count) = (1, 2);
        for (var i = 0; i < _raysCount; i++)
        {
            var angle = (float)i / _raysCount * MathF.Tau;
            var (y, x) = MathF.SinCos(angle);
            var rim = OnRim(angle, 1);
            var (one, other) = (count, count + 1);
            shape.AddCorner(x * outer + y * _rayWidth / 2, y * outer - x * _rayWidth / 2, rim.X, rim.Y);
            shape.AddCorner(x * outer - y * _rayWidth / 2, y * outer + x * _rayWidth / 2, rim.X, rim.Y);
            count += 2;
            // The last ray ends at the corner where the first one began.
            var after = 1;
            if (i < _raysCount - 1)
            {
                AddInner(ref shape, angle + half);
                after = count++;
            }
            Connect(ref shape, before, one, other, after);
            before = after;
        }
    }

    /// <summary>The point of the sprite in this direction from its middle. At the distance 1 it lies on the rim.</summary>
    private static Vector2 OnRim(float angle, float distance)
    {
        var (y, x) = MathF.SinCos(angle);
        return Vector2.Clamp((new Vector2(x, y) * distance + Vector2.One) / 2, Vector2.Zero, Vector2.One);
    }

    private void AddInner(ref SpriteShape shape, float angle)
    {
        var (y, x) = MathF.SinCos(angle);
        var shown = _mode == RaysImageMode.Muddy ? OnRim(angle, 1) : _fillCenter ? new Vector2(0.5f) : OnRim(angle, _innerRadius / GetOuterRadius());
        shape.AddCorner(x * _innerRadius, y * _innerRadius, shown.X, shown.Y);
    }

    private void Connect(ref SpriteShape shape, int before, int one, int other, int after)
    {
        if (_mode == RaysImageMode.Muddy)
        {
            shape.AddTriangle(0, before, one);
            shape.AddTriangle(0, one, other);
            shape.AddTriangle(0, other, after);
            return;
        }
        shape.AddTriangle(0, before, after);
        shape.AddTriangle(before, one, other);
        shape.AddTriangle(before, other, after);
    }
}
