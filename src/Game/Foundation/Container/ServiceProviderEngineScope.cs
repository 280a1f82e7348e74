namespace Tidemark.Game;

/// <summary>Holds the instances that live as long as this scope, and disposes them, the youngest first.</summary>
internal sealed class ServiceProviderEngineScope(ServiceProviderEngine engine) : IServiceScope
{
    // A thread may enter the lock again while it holds it: one service may need another of the same scope.
    private readonly Lock _lock = new();
    private readonly Dictionary<Type, object?> _resolved = [];
    private readonly List<IDisposable> _disposables = [];
    private bool _disposed;

    public ServiceProviderEngine Engine { get; } = engine;
    public IServiceContainer ServiceContainer => Engine;

    public object? GetService(Type serviceType)
    {
        if (_disposed && this != Engine.RootScope)
            throw new ObjectDisposedException(nameof(IServiceProvider));
        return Engine.GetService(serviceType, this);
    }

    /// <summary>The instance for a key. It is created at the first call.</summary>
    public object? GetOrMake(Type key, ICallSite site)
    {
        lock (_lock)
        {
            if (!_resolved.TryGetValue(key, out var service))
                _resolved.Add(key, service = Capture(site.Make(this)));
            return service;
        }
    }

    /// <summary>Disposes the service later, together with the scope.</summary>
    public object? Capture(object? service)
    {
        if (service is IDisposable disposable && disposable != this && disposable != Engine)
        {
            lock (_lock)
                _disposables.Add(disposable);
        }
        return service;
    }

    public void Dispose()
    {
        lock (_lock)
        {
            if (_disposed)
                return;
            _disposed = true;
            for (var i = _disposables.Count - 1; i >= 0; i--)
                _disposables[i].Dispose();
            _disposables.Clear();
            _resolved.Clear();
        }
    }
}
