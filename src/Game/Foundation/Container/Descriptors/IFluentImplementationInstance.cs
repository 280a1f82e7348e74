namespace Tidemark.Game;

/// <summary>A registration that can be given a finished service. It belongs to its owner and is never disposed by the container.</summary>
public interface IFluentImplementationInstance<out TFluentInterface, in TServiceImplementation>
{
    TFluentInterface SetImplementationInstance(TServiceImplementation instance);
}
