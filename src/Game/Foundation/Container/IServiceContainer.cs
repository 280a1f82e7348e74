namespace Tidemark.Game;

/// <summary>Where services register and find each other. Any thread may call it.</summary>
public interface IServiceContainer : IServiceProvider, IServiceScopeFactory, IDisposable
{
    /// <summary>How many registrations there are, the container's own three included.</summary>
    int Count { get; }

    bool ContainsAbstraction(Type type);

    /// <exception cref="InvalidOperationException">The type is registered already, or an abstraction is reserved. Nothing was changed.</exception>
    void AddService(IServiceDescriptor descriptor);

    /// <summary>Takes a registration back; false when the container has none that is exactly like it.</summary>
    bool RemoveService(IServiceDescriptor descriptor);
}
