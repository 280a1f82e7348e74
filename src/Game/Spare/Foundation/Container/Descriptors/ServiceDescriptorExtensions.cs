namespace Tidemark.Game;

/// <summary>Registers a service under one abstraction in one call.</summary>
public static class ServiceDescriptorExtensions
{
    public static void AddTransientService<TImplementation, TAbstraction>(this IServiceContainer container, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => Add<TImplementation, TAbstraction>(container, ServiceLifetime.Transient, null, options);

    public static void AddTransientService<TImplementation, TAbstraction>(
        this IServiceContainer container, Func<IServiceProvider, TImplementation?> factory, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => Add<TImplementation, TAbstraction>(container, ServiceLifetime.Transient, factory, options);

    public static void AddScopedService<TImplementation, TAbstraction>(this IServiceContainer container, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => Add<TImplementation, TAbstraction>(container, ServiceLifetime.Scoped, null, options);

    public static void AddScopedService<TImplementation, TAbstraction>(
        this IServiceContainer container, Func<IServiceProvider, TImplementation?> factory, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => Add<TImplementation, TAbstraction>(container, ServiceLifetime.Scoped, factory, options);

    public static void AddSingletonService<TImplementation, TAbstraction>(this IServiceContainer container, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => Add<TImplementation, TAbstraction>(container, ServiceLifetime.Singleton, null, options);

    public static void AddSingletonService<TImplementation, TAbstraction>(
        this IServiceContainer container, Func<IServiceProvider, TImplementation?> factory, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => Add<TImplementation, TAbstraction>(container, ServiceLifetime.Singleton, factory, options);

    public static void AddSingletonService<TImplementation, TAbstraction>(
        this IServiceContainer container, TImplementation instance, ServiceBindingOptions options = ServiceBindingOptions.None)
        where TImplementation : class => container.AddService(new ServiceDescriptor<TImplementation>(instance, [new ServiceBinding(typeof(TAbstraction), options)]));

    private static void Add<TImplementation, TAbstraction>(
        IServiceContainer container, ServiceLifetime lifetime, Func<IServiceProvider, TImplementation?>? factory, ServiceBindingOptions options)
        where TImplementation : class => container.AddService(new ServiceDescriptor<TImplementation>(lifetime, [new ServiceBinding(typeof(TAbstraction), options)], factory));
}
