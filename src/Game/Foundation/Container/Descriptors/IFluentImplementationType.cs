namespace Tidemark.Game;

/// <summary>A registration that can be given the class of the service.</summary>
public interface IFluentImplementationType<out TFluentInterface>
{
    TFluentInterface SetImplementationType(Type type);
    TFluentInterface SetImplementationType<TImplementation>();
}
