namespace Tidemark.Game;

/// <summary>Shows how much health somebody has left, how soon a fish is caught, or how far an animal's wool has grown.</summary>
public abstract class BaseHealthBar : TypedFactoryProduct<HealthBarType>
{
    /// <summary>The point of the character at which the bar hangs.</summary>
    public Transform? Target { get; private set; }

    /// <summary>How full the bar is, from 0 to 1.</summary>
    public abstract float Value { get; set; }
    public abstract float ArmorValue { get; set; }

    /// <summary>Creates the bar; null in a level that shows no bars.</summary>
    /// <param name="value">What the bar shows from the start.</param>
    public static BaseHealthBar? Create(HealthBarType type, Transform target, float value = 1)
    {
        if (World.Current.Find<HealthBarFactory>() is not { } factory)
            return null;
        var bar = factory.Create(type);
        bar.Init(target, value);
        return bar;
    }

    public void UpdateHealthValue(float value, float initialValue) => Value = Math.Clamp(value / initialValue, 0, 1);

    /// <summary>Shows a value at once, without the trail that tells of a blow.</summary>
    public abstract void Jump(float value);

    protected virtual void Init(Transform target, float value)
    {
        Target = target;
        Jump(value);
    }
}
