namespace Tidemark.Game;

/// <summary>A registration as the container sees it.</summary>
public interface IServiceDescriptor
{
    ServiceLifetime Lifetime { get; }

    /// <summary>The key of the registration: a container accepts each type only once.</summary>
    Type? ImplementationType { get; }

    ServiceBinding[] Bindings { get; }
    object? ImplementationInstance { get; }
    Func<IServiceProvider, object?>? ImplementationFactory { get; }
}
