namespace Tidemark.Game;

/// <summary>Shows the health of a character on the screen, or how far an animal's wool or egg has grown.</summary>
public abstract class BaseHealthBar : TypedFactoryProduct<HealthBarType>
{
    /// <summary>The point of the character at which the bar hangs.</summary>
    public Transform? Target { get; private set; }

    /// <summary>The share of the full health that is left, from 0 to 1. <see cref="ArmorValue"/> tells the same of the armour.</summary>
    public abstract float Value { get; set; }
    public abstract float ArmorValue { get; set; }

    /// <summary>Creates the bar; null in a level that shows no bars.</summary>
    /// <param name="value">What the bar shows from the start. It does not show the missing part as just lost.</param>
    public static BaseHealthBar? Create(HealthBarType type, Transform target, float value = 1)
    {
        if (World.Current.Find<HealthBarFactory>() is not { } factory)
            return null;
        var bar = factory.Create(type);
        bar.Init(target, value);
        return bar;
    }

    public void UpdateHealthValue(float value, float initialValue) => Value = Math.Clamp(value / initialValue, 0, 1);

    /// <summary>Shows a value at once, without the trail that tells of a blow. For the first value, and for a character that becomes stronger.</summary>
    public abstract void Jump(float value);

    protected virtual void Init(Transform target, float value)
    {
        Target = target;
        Jump(value);
    }
}
