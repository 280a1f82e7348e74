using System.Numerics;

namespace Tidemark.Game;

/// <summary>A number that rises where something happened, such as the health that a blow took.</summary>
public sealed class SimpleCounter : FactoryProduct
{
    private const float FadeTime = 0.2f;            // seconds
    private const float RiseHeight = 75;            // units in the second between the fades

    [Authored] private Text _text = null!;

    private Vector3 _position;
    private int _value;

    public int Value
    {
        get => _value;
        set
        {
            _value = value;
            _text.Value = value >= 0 ? $"+{value}" : value.ToString();
        }
    }

    /// <summary>None where nobody hands out numbers.</summary>
    public static SimpleCounter? Create(int count, Vector3 position, Color color)
    {
        if (World.Current.Find<SimpleCounterFactory>() is not { } factory)
            return null;
        var counter = (SimpleCounter)factory.Create();
        counter.Initialize(count, position, color);
        return counter;
    }

    protected override void OnLateUpdate() => Helpers.PlaceWorldToRectPoint(Transform, _position);

    private void Initialize(int count, Vector3 position, Color color)
    {
        Value = count;
        _position = position;
        _text.Color = color;
        StartRoutine(ShowRoutine());
    }

    private IEnumerator<Wait> ShowRoutine()
    {
        for (var t = 0f; t < 1 + FadeTime; t += World.Clock.DeltaTime)
        {
            _text.Color = _text.Color.WithAlpha(Math.Clamp(Math.Min(t, 1 + FadeTime - t) / FadeTime, 0, 1));
            _text.Transform.LocalPosition = new Vector3(0, RiseHeight * Math.Min(t, 1), 0);
            yield return Wait.Frame;
        }
        Destroy();
    }
}
