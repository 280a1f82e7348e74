namespace Tidemark.Game;

/// <summary>A number of the hero or his buildings that changes with his progress. A new listener gets the present value at once.</summary>
public abstract class BaseValueContainer
{
    public event Action<float>? ValueChanged;

    /// <summary>The present value; 0 before the save is loaded.</summary>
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

    /// <summary>Begins to follow the save and the settings. Called again when the settings have changed.</summary>
    public abstract void Initialize();
}
