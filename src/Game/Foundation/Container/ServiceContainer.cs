namespace Tidemark.Game;

/// <summary>
/// Finds services by their abstractions. If several are bound to one abstraction, a request gets the latest; a request for a list gets all,
/// the earliest first.
/// </summary>
public sealed class ServiceContainer(ServiceContainerOptions? options = null) : IServiceContainer
{
    private readonly ServiceProviderEngine _engine = new(options ?? ServiceContainerOptions.Default);

    public int Count => _engine.Count;

    public bool ContainsAbstraction(Type type) => _engine.ContainsAbstraction(type);
    public void AddService(IServiceDescriptor descriptor) => _engine.AddService(descriptor);
    public bool RemoveService(IServiceDescriptor descriptor) => _engine.RemoveService(descriptor);
    public object? GetService(Type serviceType) => _engine.GetService(serviceType);
    public IServiceScope CreateScope() => _engine.CreateScope();
    public void Dispose() => _engine.Dispose();
}
