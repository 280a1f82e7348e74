namespace Tidemark.Game;

/// <summary>Remembers what a static look-up has found, until the found object is destroyed.</summary>
internal sealed class InstanceCache<TOwner>
{
    private object? _value;

    public object? Value
    {
        get => EngineObject.Exists(_value) ? _value : null;
        set => _value = value;
    }
}
