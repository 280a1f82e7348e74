namespace Tidemark.Game;

/// <summary>Adds something to another component on the same object.</summary>
public abstract class ComponentModule<T> : Component where T : Component
{
    /// <summary>The component on the same object. Null before the first <see cref="OnEnabled"/>.</summary>
    public T MainComponent { get; private set; } = null!;

    protected override void OnEnabled()
    {
        if (MainComponent.IsAlive())
            return;
        MainComponent = GetComponent<T>()!;
        if (MainComponent is null)
            Log.Error($"{GetType().FullName} requires a component of type '{typeof(T).FullName}' to bind to.");
    }
}
