namespace Tidemark.Game;

/// <summary>A number of the hero or his buildings that changes with his progress.</summary>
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
