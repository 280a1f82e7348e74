namespace Tidemark.Game;

/// <summary>A progress bar with round ends.</summary>
public sealed class ProgressBarFillImage : BaseSpriteImage
{
    [Authored] private float _radius = 40;
    [Authored] private float _fillAmount = 1;

    public float Radius { get => _radius; set => Reshape(ref _radius, MathF.Max(0, value)); }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount { get => _fillAmount; set => Reshape(ref _fillAmount, Math.Clamp(value, 0, 1)); }

    protected override float SpriteWidth => 2 * Round;

    private float Round => MathF.Min(MathF.Min(Box.Rect.Width, Box.Rect.Height) / 2, _radius);

    private static ReadOnlySpan<byte> Triangles => [0, 1, 3, 2, 3, 1, 1, 4, 7, 7, 2, 1, 4, 5, 6, 6, 7, 4];

    public Tween DOFillAmount(float endValue, float duration) =>
        World.Tweens.To(() => FillAmount, amount => FillAmount = amount, Math.Clamp(endValue, 0, 1), duration).SetTarget(this);

    protected override void Build(UiMesh mesh)
    {
        var (left, right) = (Box.Rect.Min.X, Box.Rect.Max.X);
        var round = Round;
        var end = left + Box.Rect.Width * FillAmount;
        var shape = Begin(mesh);

        var middle = MathF.Min(left + round, end);
        AddPart(ref shape, 0, left, middle, 0, middle < left + round ? 0.5f * (middle - left) / round : 0.5f);
        if (middle >= end)
            return;

        var last = MathF.Min(end, right - round);
        AddMiddle(ref shape, middle, last);
        if (end > last)
            AddPart(ref shape, 16, last, end, 0.5f, end < right ? 0.5f * (1 + (end - last) / (right - last)) : 1);
    }

    /// <summary>Adds a round end of the bar, as far as it is filled.</summary>
    private void AddPart(ref SpriteShape shape, int first, float from, float to, float u, float untilU)
    {
        var (bottom, top, round) = (Box.Rect.Min.Y, Box.Rect.Max.Y, Round);
        shape.AddCorner(from, bottom, u, 0);
        shape.AddCorner(from, bottom + round, u, 0.5f);
        shape.AddCorner(to, bottom + round, untilU, 0.5f);
        shape.AddCorner(to, bottom, untilU, 0);
        shape.AddCorner(from, top - round, u, 0.5f);
        shape.AddCorner(from, top, u, 1);
        shape.AddCorner(to, top, untilU, 1);
        shape.AddCorner(to, top - round, untilU, 0.5f);
        shape.AddTriangles(Triangles, first);
    }

    /// <summary>Adds the part between the round ends, in the colour of the sprite's middle.</summary>
    private void AddMiddle(ref SpriteShape shape, float from, float to)
    {
        var (bottom, top, round) = (Box.Rect.Min.Y, Box.Rect.Max.Y, Round);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)
            [(from, bottom), (from, bottom + round), (to, bottom + round), (to, bottom), (from, top - round), (from, top), (to, top), (to, top - round)])
        {
            shape.AddCorner(x, y, 0.5f, 0.5f);
        }
        shape.AddTriangles(Triangles, 8);
    }
}
