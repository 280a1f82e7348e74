namespace Tidemark.Game;

/// <summary>What a registration hands to the container. A ready instance wins over a factory, a factory over the type.</summary>
public interface IServiceDescriptor
{
    ServiceLifetime Lifetime { get; }

    /// <summary>The key of the registration: a container takes each type once.</summary>
    Type? ImplementationType { get; }

    ServiceBinding[] Bindings { get; }
    object? ImplementationInstance { get; }
    Func<IServiceProvider, object?>? ImplementationFactory { get; }
}
