namespace Tidemark.Game;

/// <summary>A registration that can be told what class serves.</summary>
public interface IFluentImplementationType<out TFluentInterface>
{
    TFluentInterface SetImplementationType(Type type);
    TFluentInterface SetImplementationType<TImplementation>();
}
