namespace Tidemark.Game;

/// <summary>The container's own copy of a registration.</summary>
internal sealed class ServiceEntity(IServiceDescriptor descriptor)
{
    public ServiceLifetime Lifetime { get; } = descriptor.Lifetime;
    public Type ImplementationType { get; } = descriptor.ImplementationType ?? throw new ArgumentNullException(nameof(descriptor), "A service needs a type.");
    public ServiceBinding[] Bindings { get; } = descriptor.Bindings;
    public object? ImplementationInstance { get; } = descriptor.ImplementationInstance;
    public Func<IServiceProvider, object?>? ImplementationFactory { get; } = descriptor.ImplementationFactory;

    /// <summary>Creates the instances; null until it is first needed.</summary>
    public ICallSite? CallSite { get; set; }

    public bool Matches(IServiceDescriptor other) =>
        Lifetime == other.Lifetime
        && ImplementationType == other.ImplementationType
        && ReferenceEquals(ImplementationInstance, other.ImplementationInstance)
        && Equals(ImplementationFactory, other.ImplementationFactory)
        && Bindings.AsSpan().SequenceEqual(other.Bindings);
}
