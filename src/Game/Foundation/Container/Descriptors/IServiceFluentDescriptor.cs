namespace Tidemark.Game;

/// <summary>Registers a service whose type is known only at run time.</summary>
public interface IServiceFluentDescriptor : IFluentGeneral<IServiceFluentDescriptor>
{
    IServiceFluentDescriptor SetImplementationType(Type type);
    IServiceFluentDescriptor SetImplementationType<TImplementation>();
    IServiceFluentDescriptor SetImplementationInstance(object instance);
    IServiceFluentDescriptor SetImplementationFactory(Func<IServiceProvider, object?> factory);
}
