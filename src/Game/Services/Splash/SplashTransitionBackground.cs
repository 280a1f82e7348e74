using System.Numerics;

namespace Tidemark.Game;

/// <summary>Water with waves and foam: the tide that covers the game between two levels, or the sea behind a page.</summary>
public sealed class SplashTransitionBackground : Graphic
{
    private const float ColumnWidth = 20;       // units; narrow enough for the waves to look round
    private const float Height = 26;            // units by which a wave rises above the still water
    private const float Lead = 64;              // units that the first thin water runs ahead of the tide
    private const float FoamWidth = 16;

    /// <summary>Several waves together rise no more than this above the still water.</summary>
    private const float Reach = 1.6f * Height;

    [Authored] private Sprite? _pattern;
    [Authored] private Vector2 _patternResolution = new(128);
    [Authored] private Color _patternColor = Color.White;
    [Authored] private Color _backgroundColor;
    [Authored] private float _fade;
    [Authored] private float _flow;             // waves a second

    private float _phase;

    /// <summary>The picture that is repeated all over the water.</summary>
    public Sprite? Pattern { get => _pattern; set => Reshape(ref _pattern, value); }

    /// <summary>Units from one picture to the next.</summary>
    public Vector2 PatternResolution { get => _patternResolution; set => Reshape(ref _patternResolution, value); }

    public Color PatternColor { get => _patternColor; set => Reshape(ref _patternColor, value); }
    public Color BackgroundColor { get => _backgroundColor; set => Reshape(ref _backgroundColor, value); }

    /// <summary>How much of the box the water covers, from 0 to 1.</summary>
    public float Fade { get => _fade; set => Reshape(ref _fade, Math.Clamp(value, 0, 1)); }

    protected override Texture? Texture => Pattern is null ? null : World.Platform.Sprites.Atlas?.Texture;

    public Tween DOFade(float value, float duration) => World.Tweens.To(() => Fade, fade => Fade = fade, value, duration).SetTarget(this);

    protected override void OnUpdate()
    {
        if (_flow == 0)
            return;
        _phase += _flow * MathF.Tau * World.Clock.UnscaledDeltaTime;
        MarkShape();
    }

    protected override void Build(UiMesh mesh)
    {
        if (Fade <= 0)
            return;
        var place = Box.Rect;
        // The waves rise from below the box to above it.
        var level = place.Min.Y - Reach + Fade * (place.Height + 2 * Reach + FoamWidth);
        var phase = _phase + 3 * Fade;
        AddWater(mesh, place, level + Lead * MathF.Min(Fade * 6, 1), phase * 0.7f + 2, Color.Lerp(BackgroundColor, Color.White, 0.3f).WithAlpha(0.5f));
        AddWater(mesh, place, level + FoamWidth, phase, Color.White);
        AddWater(mesh, place, level, phase, BackgroundColor);
        if (Pattern is not null)
            AddPattern(mesh, place, level - Reach);
    }

    private static void AddWater(UiMesh mesh, Rect place, float level, float phase, Color color)
    {
        for (var left = place.Min.X; left < place.Max.X; left += ColumnWidth)
        {
            var right = MathF.Min(left + ColumnWidth, place.Max.X);
            mesh.AddFan(4);
            mesh.AddCorner(new Vector2(left, place.Min.Y), color);
            mesh.AddCorner(new Vector2(left, Top(left)), color);
            mesh.AddCorner(new Vector2(right, Top(right)), color);
            mesh.AddCorner(new Vector2(right, place.Min.Y), color);
        }

        float Top(float x) => Math.Clamp(level + Height * (MathF.Sin(x / 130 + phase) + 0.6f * MathF.Sin(x / 57 - phase * 1.7f)), place.Min.Y, place.Max.Y);
    }

    /// <summary>Every second row is moved by half a step, so that the pattern does not look like a grid.</summary>
    private void AddPattern(UiMesh mesh, Rect place, float level)
    {
        var step = Vector2.Max(PatternResolution, new Vector2(16));
        var size = new Vector2(MathF.Min(step.X, step.Y));
        var texture = World.Platform.Sprites.Find(Pattern!, size.X * PixelsPerUnit);
        var row = 0;
        // The pattern floats up with the water.
        for (var y = level - step.Y; y > place.Min.Y - step.Y; y -= step.Y, row++)
        {
            for (var x = place.Min.X - step.X * (row % 2) / 2; x < place.Max.X; x += step.X)
                mesh.AddQuad(new Rect(new Vector2(x, y), new Vector2(x, y) + size), texture, PatternColor);
        }
    }
}
