namespace Tidemark.Game;

/// <summary>Registers and finds services. It may be used from any thread.</summary>
public interface IServiceContainer : IServiceProvider, IServiceScopeFactory, IDisposable
{
    /// <summary>The number of registrations, including the container's own three.</summary>
    int Count { get; }

    bool ContainsAbstraction(Type type);

    /// <exception cref="InvalidOperationException">The type is already registered, or one of its abstractions is taken.</exception>
    void AddService(IServiceDescriptor descriptor);

    /// <summary>False if the container has no such registration.</summary>
    bool RemoveService(IServiceDescriptor descriptor);
}
