namespace Tidemark.Game;

/// <summary>Finds services by their abstractions. If several fit, a request gets the one that was added last.</summary>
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
