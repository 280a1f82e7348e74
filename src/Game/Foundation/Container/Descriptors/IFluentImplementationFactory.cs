namespace Tidemark.Game;

/// <summary>A registration that can be given a function which creates the service.</summary>
public interface IFluentImplementationFactory<out TFluentInterface, in TServiceImplementation>
{
    TFluentInterface SetImplementationFactory(Func<IServiceProvider, TServiceImplementation?> factory);
}
