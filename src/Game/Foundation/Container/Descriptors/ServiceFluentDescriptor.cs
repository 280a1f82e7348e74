namespace Tidemark.Game;

internal sealed class ServiceFluentDescriptor(IServiceContainer container) : FluentDescriptorBase<IServiceFluentDescriptor>(container), IServiceFluentDescriptor
{
    public IServiceFluentDescriptor SetImplementationType(Type type)
    {
        ImplementationType = type;
        return this;
    }

    public IServiceFluentDescriptor SetImplementationType<TImplementation>() => SetImplementationType(typeof(TImplementation));

    public IServiceFluentDescriptor SetImplementationInstance(object instance)
    {
        ImplementationInstance = instance;
        return this;
    }

    public IServiceFluentDescriptor SetImplementationFactory(Func<IServiceProvider, object?> factory)
    {
        ImplementationFactory = factory;
        return this;
    }

    protected override void Build() => ImplementationType ??= ImplementationInstance?.GetType();
}
