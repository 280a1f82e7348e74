namespace Tidemark.Game;

/// <summary>Registers a service under the type T.</summary>
public interface IServiceFluentDescriptor<T> : IFluentGeneral<IServiceFluentDescriptor<T>> where T : class
{
    IServiceFluentDescriptor<T> SetImplementationInstance(T instance);
    IServiceFluentDescriptor<T> SetImplementationFactory(Func<IServiceProvider, T?> factory);
}
