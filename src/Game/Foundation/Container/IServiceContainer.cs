namespace Tidemark.Game;

/// <summary>Registers and finds services. It may be used from any thread.</summary>
public interface IServiceContainer : IServiceProvider, IServiceScopeFactory, IDisposable
{
    /// <summary>The number of registrations, including the container's own three.</summary>
    int Count { get; }

    bool ContainsAbstraction(Type type);

    /// <exception cref="InvalidOperationException">The type is already registered, or one of its abstractions is exclusive and bound to another service. The container stays as it was.</exception>
    void AddService(IServiceDescriptor descriptor);

    /// <summary>Removes a registration. False when the container has none that is exactly the same.</summary>
    bool RemoveService(IServiceDescriptor descriptor);
}
