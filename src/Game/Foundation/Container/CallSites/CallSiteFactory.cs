using System.Reflection;

namespace Tidemark.Game;

/// <summary>Finds out how the instances of a service are created, once for each registration.</summary>
internal sealed class CallSiteFactory(ServiceProviderEngine engine)
{
    // One lock for all services: with one for each, two threads could wait for each other for ever.
    private readonly Lock _lock = new();

    public ICallSite GetCallSite(ServiceEntity entity, CallSiteChain? chain)
    {
        if (entity.CallSite is { } known)
            return known;
        lock (_lock)
            return entity.CallSite ??= Create(entity, chain);
    }

    private ICallSite Create(ServiceEntity entity, CallSiteChain? chain)
    {
        if (entity.ImplementationInstance is { } instance)
            return new ConstantCallSite(instance);
        var type = entity.ImplementationType;
        ICallSite site = entity.ImplementationFactory is { } factory ? new FactoryCallSite(factory) : ChooseConstructor(type, chain ?? new CallSiteChain());
        return entity.Lifetime switch
        {
            ServiceLifetime.Singleton => new SingletonCallSite(site, type),
            ServiceLifetime.Scoped => new ScopedCallSite(site, type),
            ServiceLifetime.Transient => new TransientCallSite(site),
            _ => throw new ArgumentOutOfRangeException("descriptorLifetime"),
        };
    }

    /// <summary>Chooses the constructor that uses the most services.</summary>
    private ConstructorCallSite ChooseConstructor(Type type, CallSiteChain chain)
    {
        var constructors = type.IsAbstract ? [] : type.GetConstructors();
        if (constructors.Length == 0)
            throw new InvalidOperationException($"A suitable constructor for type '{type.DisplayName()}' could not be located. Ensure the type is concrete and services are registered for all parameters of a public constructor.");

        chain.Add(type);
        ConstructorCallSite? chosen = null;
        foreach (var constructor in constructors.OrderByDescending(candidate => candidate.GetParameters().Length))
        {
            var services = Array.ConvertAll(constructor.GetParameters(), parameter => parameter.ParameterType);
            if (!HasAll(services, chain))
                continue;
            if (chosen is null)
                chosen = new ConstructorCallSite(constructor, services);
            else if (services.Except(chosen.ServiceTypes).Any())
                throw Ambiguous(type, chosen.Constructor, constructor);
        }
        chain.Remove(type);
        return chosen ?? throw new InvalidOperationException($"No constructor for type '{type.DisplayName()}' can be instantiated using services from the service container and default values.");
    }

    private bool HasAll(Type[] services, CallSiteChain chain)
    {
        foreach (var service in services)
        {
            if (!Has(service, chain) && !engine.Options.AllowToInjectDefaults)
                return false;
        }
        return true;
    }

    /// <summary>Whether a service is registered. Throws if services need each other.</summary>
    private bool Has(Type service, CallSiteChain chain)
    {
        if (engine.Find(service) is { IsEmpty: false } exact)
        {
            GetCallSite(exact.Entities[^1], chain);
            return true;
        }
        if (ServiceProviderEngine.ItemOf(service) is not { } item || engine.Find(item) is not { IsEmpty: false } all)
            return false;
        foreach (var entity in all.Entities)
            GetCallSite(entity, chain);
        return true;
    }

    private static InvalidOperationException Ambiguous(Type type, ConstructorInfo first, ConstructorInfo second) => new(string.Join(
        Environment.NewLine, $"Unable to activate type '{type.DisplayName()}'. The following constructors are ambiguous:", first, second));
}
