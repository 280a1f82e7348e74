namespace Tidemark.Game;

/// <summary>The common part of all registrations that are built step by step.</summary>
public abstract class FluentDescriptorBase<TFluentInterface>(IServiceContainer container) : IServiceDescriptor, IFluentGeneral<TFluentInterface>
    where TFluentInterface : class
{
    private readonly List<ServiceBinding> _abstractions = [];

    public ServiceLifetime Lifetime { get; private set; }
    public Type? ImplementationType { get; protected set; }
    public ServiceBinding[] Bindings => [.. _abstractions];
    public object? ImplementationInstance { get; protected set; }
    public Func<IServiceProvider, object?>? ImplementationFactory { get; protected set; }

    /// <summary>This registration, as the type that callers use.</summary>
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

    /// <summary>Fills in the values that were not set.</summary>
    protected abstract void Build();
}
