namespace Tidemark.Game;

internal sealed class ServiceFluentDescriptor<T>(IServiceContainer container) : FluentDescriptorBase<IServiceFluentDescriptor<T>>(container), IServiceFluentDescriptor<T>
    where T : class
{
    public IServiceFluentDescriptor<T> SetImplementationInstance(T instance)
    {
        ImplementationInstance = instance;
        return this;
    }

    public IServiceFluentDescriptor<T> SetImplementationFactory(Func<IServiceProvider, T?> factory)
    {
        ImplementationFactory = factory;
        return this;
    }

    protected override void Build() => ImplementationType ??= typeof(T);
}
