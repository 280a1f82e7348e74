namespace Tidemark.Game;

/// <summary>Gives the button on the same object a meaning: a price, an offer, a look.</summary>
public abstract class LoomButtonModule : Component
{
    private LoomButton? _button;

    /// <summary>The button on the same object. An error is logged if there is none.</summary>
    public LoomButton? Button
    {
        get
        {
            if (_button is null && !TryGetComponent(out _button))
                Log.Error($"{GetType().FullName} requires an any LoomButton to bind to.");
            return _button;
        }
    }
}
