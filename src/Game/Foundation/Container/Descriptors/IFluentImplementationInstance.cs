namespace Tidemark.Game;

/// <summary>A registration that can be given a ready service. It stays its owner's and is never disposed by the container.</summary>
public interface IFluentImplementationInstance<out TFluentInterface, in TServiceImplementation>
{
    TFluentInterface SetImplementationInstance(TServiceImplementation instance);
}
