namespace Tidemark.Game;

/// <summary>The implementation of a <see cref="ServiceContainer"/>.</summary>
internal sealed class ServiceProviderEngine : IServiceContainer
{
    private readonly Lock _lock = new();
    private readonly Dictionary<Type, ServiceEntity> _implementations = [];
    private readonly Dictionary<Type, ServiceEntityCollection> _bindings = [];
    private readonly CallSiteFactory _callSites;
    private volatile bool _disposed;

    public ServiceProviderEngine(ServiceContainerOptions options)
    {
        if (options.Mode != ServiceContainerMode.RuntimeMultiThread)
            throw new NotSupportedException(nameof(options.Mode));
        Options = options;
        RootScope = new ServiceProviderEngineScope(this);
        _callSites = new CallSiteFactory(this);
        foreach (var type in (Type[])[typeof(IServiceProvider), typeof(IServiceContainer), typeof(IServiceScopeFactory)])
            AddService(new ServiceDescriptor(ServiceLifetime.Singleton, type, [new ServiceBinding(type)], _ => this));
    }

    public ServiceContainerOptions Options { get; }
    public ServiceProviderEngineScope RootScope { get; }

    public int Count
    {
        get
        {
            lock (_lock)
                return _implementations.Count;
        }
    }

    public bool ContainsAbstraction(Type type) => !Find(type).IsEmpty;

    public void AddService(IServiceDescriptor descriptor)
    {
        ThrowIfDisposed();
        var entity = new ServiceEntity(descriptor);
        lock (_lock)
        {
            if (_implementations.ContainsKey(entity.ImplementationType))
                throw new InvalidOperationException($"Unable to add a new service of type '{entity.ImplementationType.DisplayName()}'. The service container already contains a service with the same type.");
            // All bindings are checked before the first is stored, so that a refused service leaves nothing behind.
            var bound = new Dictionary<Type, ServiceEntityCollection>();
            foreach (var binding in entity.Bindings)
                bound[binding.Type] = Bind(entity, binding, bound.TryGetValue(binding.Type, out var earlier) ? earlier : _bindings.GetValueOrDefault(binding.Type));
            foreach (var (type, entities) in bound)
                _bindings[type] = entities;
            _implementations.Add(entity.ImplementationType, entity);
        }
    }

    public bool RemoveService(IServiceDescriptor descriptor)
    {
        ThrowIfDisposed();
        lock (_lock)
        {
            if (descriptor.ImplementationType is not { } type || !_implementations.TryGetValue(type, out var entity) || !entity.Matches(descriptor))
                return false;
            foreach (var binding in entity.Bindings)
            {
                var rest = _bindings.GetValueOrDefault(binding.Type).Remove(entity);
                if (rest.IsEmpty)
                    _bindings.Remove(binding.Type);
                else
                    _bindings[binding.Type] = rest;
            }
            return _implementations.Remove(type);
        }
    }

    public object? GetService(Type serviceType) => RootScope.GetService(serviceType);

    public IServiceScope CreateScope()
    {
        ThrowIfDisposed();
        return new ServiceProviderEngineScope(this);
    }

    public void Dispose()
    {
        _disposed = true;
        RootScope.Dispose();
    }

    internal object? GetService(Type type, ServiceProviderEngineScope scope)
    {
        ThrowIfDisposed();
        if (Find(type) is { IsEmpty: false } exact)
            return Resolve(exact.Entities[^1], scope);
        if (ItemOf(type) is not { } item || Find(item) is not { IsEmpty: false } all)
            return null;
        var services = Array.CreateInstance(item, all.Entities.Length);
        for (var i = 0; i < services.Length; i++)
            services.SetValue(Resolve(all.Entities[i], scope), i);
        return services;
    }

    internal ServiceEntityCollection Find(Type type)
    {
        lock (_lock)
            return _bindings.GetValueOrDefault(type);
    }

    /// <summary>The item type of a read-only collection; null for any other type, even an array.</summary>
    internal static Type? ItemOf(Type type)
    {
        var general = type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : null;
        return general == typeof(IEnumerable<>) || general == typeof(IReadOnlyCollection<>) || general == typeof(IReadOnlyList<>) ? type.GetGenericArguments()[0] : null;
    }

    private static ServiceEntityCollection Bind(ServiceEntity entity, ServiceBinding binding, ServiceEntityCollection others)
    {
        var (service, abstraction) = (entity.ImplementationType.DisplayName(), binding.Type.DisplayName());
        if (others is { IsEmpty: false, Options: ServiceBindingOptions.Exclusive })
            throw new InvalidOperationException($"Unable to make a binding between a service of type '{service}' and a service abstraction of type '{abstraction}' because the abstraction is already reserved by another service and marked as exclusive.");
        if (binding.Options == ServiceBindingOptions.Exclusive && !others.IsEmpty)
            throw new InvalidOperationException($"Unable to make an exclusive binding between a service of type '{service}' and a service abstraction of type '{abstraction}' because the abstraction is already reserved by other services.");
        return others.Add(entity, binding.Options);
    }

    private object? Resolve(ServiceEntity entity, ServiceProviderEngineScope scope) => _callSites.GetCallSite(entity, null).Make(scope);

    private void ThrowIfDisposed()
    {
        if (_disposed)
            throw new ObjectDisposedException(nameof(IServiceContainer));
    }
}
