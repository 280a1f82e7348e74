namespace Tidemark.Game;

/// <summary>What all step-by-step registrations share.</summary>
public abstract class FluentDescriptorBase<TFluentInterface>(IServiceContainer container) : IServiceDescriptor, IFluentGeneral<TFluentInterface>
    where TFluentInterface : class
{
    private readonly List<ServiceBinding> _abstractions = [];

    public ServiceLifetime Lifetime { get; private set; }
    public Type? ImplementationType { get; protected set; }
    public ServiceBinding[] Bindings => [.. _abstractions];
    public object? ImplementationInstance { get; protected set; }
    public Func<IServiceProvider, object?>? ImplementationFactory { get; protected set; }

    /// <summary>This, as its callers see it.</summary>
    protected TFluentInterface Self => (TFluentInterface)(object)this;

    public TFluentInterface SetLifetime(ServiceLifetime lifetime)
    {
        Lifetime = lifetime;
        return Self;
    }

    public TFluentInterface BindTo(Type abstraction, ServiceBindingOptions options = ServiceBindingOptions.None)
    {
        _abstractions.Add(new ServiceBinding(abstraction, options));
        return Self;
    }

    public TFluentInterface BindTo<TAbstraction>(ServiceBindingOptions options = ServiceBindingOptions.None) => BindTo(typeof(TAbstraction), options);
    public TFluentInterface ExclusivelyBindTo<TAbstraction>() => BindTo(typeof(TAbstraction), ServiceBindingOptions.Exclusive);

    public void Apply()
    {
        Build();
        container.AddService(this);
    }

    /// <summary>Fills in what was left out.</summary>
    protected abstract void Build();
}
