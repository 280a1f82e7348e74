namespace Tidemark.Game;

/// <summary>A value that is created when it is first read. Its field must not be readonly, or each reading would create the value anew.</summary>
public struct LazyValue<T>
{
    private readonly bool _allowReinitialization;
    private Func<T>? _instanceFactory;
    private T _value;

    private LazyValue(Func<T> factory, bool allowReinitialization) => (_value, _instanceFactory, _allowReinitialization) = (default!, factory, allowReinitialization);

    public bool IsValueCreated { get; private set; }

    public T Value
    {
        get
        {
            InitializeIfRequired();
            return _value;
        }
        set => (_value, IsValueCreated) = (value, true);
    }

    /// <param name="allowReinitialization">Whether <see cref="Reinitialize"/> can create the value again.</param>
    public static LazyValue<T> Create(Func<T> factory, bool allowReinitialization = false) => new(factory, allowReinitialization);

    public void InitializeIfRequired()
    {
        if (!IsValueCreated)
            Reinitialize();
    }

    public void Reinitialize()
    {
        if (_instanceFactory is not { } factory)
            return;
        Value = factory();
        if (!_allowReinitialization)
            _instanceFactory = null;
    }
}
