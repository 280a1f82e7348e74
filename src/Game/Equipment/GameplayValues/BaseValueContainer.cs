namespace Tidemark.Game;

/// <summary>A value that changes with the player's progress, such as the hero's full health or how much a mine holds.</summary>
public abstract class BaseValueContainer
{
    public event Action<float>? ValueChanged;

    /// <summary>0 before the save is loaded.</summary>
    public float Value
    {
        get;
        protected set
        {
            field = value;
            ValueChanged?.Invoke(value);
        }
    }

    protected static GameSaveData Save => GameSaveData.Current;

    public void Subscribe(Action<float> listener)
    {
        ValueChanged += listener;
        listener(Value);
    }

    public void Unsubscribe(Action<float> listener) => ValueChanged -= listener;

    /// <summary>Called again when the settings have changed.</summary>
    public abstract void Initialize();
}
