using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>A number that rises and fades beside a value that has changed.</summary>
public sealed class ChangeFlyingCounter : FactoryProduct
{
    private const float Lift = 50;                  // units above the given place
    private const float RiseHeight = 100;
    private const float RowHeight = 66;
    private const float LetterWidth = 40;
    private const float RiseTime = 1;
    private const float FadeDelay = 0.8f;
    private const float FadeTime = 0.18f;

    [Authored] private Text _text = null!;
    [Authored] private Group _canvas = null!;
    [Authored] private Color _positiveColor = new(0, 1, 0);
    [Authored] private Color _negativeColor = new(1, 0, 0);
    [Authored] private Outline _outline = null!;

    /// <param name="position">A point of the interface, in world coordinates.</param>
    /// <param name="parent">An element of the interface.</param>
    /// <param name="customFormat">A text with "{0}" for the number.</param>
    /// <returns>Null in a level without a factory for these numbers.</returns>
    public static ChangeFlyingCounter? Create(float value, Vector3 position, Transform parent, string? customFormat = null, bool outline = false)
    {
        if (World.Current.Find<ChangeFlyingCounterFactory>() is not { } factory)
            return null;
        var counter = factory.Create(parent);
        counter.Initialize(value, position, customFormat, outline);
        return counter;
    }

    protected override void OnDisabled() => StopTweens();

    private void Initialize(float value, Vector3 position, string? customFormat, bool outline)
    {
        StopTweens();
        Transform.Position = position;
        Transform.LocalPosition += new Vector3(0, Lift, 0);
        var number = value.ToString("0.##", CultureInfo.CurrentCulture);
        _text.Value = customFormat?.Replace("{0}", number, StringComparison.Ordinal) ?? (value >= 0 ? "+" + number : number);
        StepUp();
        _text.Color = value < 0 ? _negativeColor : _positiveColor;
        _canvas.Alpha = 1;
        _outline.Enabled = outline;
        _canvas.FadeTo(0, FadeTime).SetDelay(FadeDelay).SetUnscaled();
        var top = Transform.LocalPosition.Y + RiseHeight;
        World.Tweens.To(() => Transform.LocalPosition.Y, y => Transform.LocalPosition = Transform.LocalPosition with { Y = y }, top, RiseTime)
            .SetEase(Ease.OutQuad).SetId(_text).SetUnscaled().OnCompleted(Destroy);
    }

    /// <summary>Begins above another number that is close by, as the two would read as one.</summary>
    private void StepUp()
    {
        foreach (var other in World.Find<ChangeFlyingCounterFactory>()!.ActiveProducts)
        {
            var way = Transform.Parent!.InverseTransformPoint(other.Transform.Position) - Transform.LocalPosition;
            if (other != this && MathF.Abs(way.X) < (_text.Value.Length + other._text.Value.Length) * LetterWidth / 2 && MathF.Abs(way.Y) < RowHeight)
                Transform.LocalPosition += new Vector3(0, way.Y + RowHeight, 0);
        }
    }

    private void StopTweens()
    {
        World.Tweens.Kill(this);
        World.Tweens.Kill(_text);
        World.Tweens.Kill(_canvas);
    }
}
