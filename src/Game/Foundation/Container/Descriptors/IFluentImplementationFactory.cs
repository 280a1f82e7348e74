namespace Tidemark.Game;

/// <summary>A registration that can be told how the service is made.</summary>
public interface IFluentImplementationFactory<out TFluentInterface, in TServiceImplementation>
{
    TFluentInterface SetImplementationFactory(Func<IServiceProvider, TServiceImplementation?> factory);
}
