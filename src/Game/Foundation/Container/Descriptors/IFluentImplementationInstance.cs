namespace Tidemark.Game;

/// <summary>A registration that can be given an existing instance. The container never disposes that instance.</summary>
public interface IFluentImplementationInstance<out TFluentInterface, in TServiceImplementation>
{
    TFluentInterface SetImplementationInstance(TServiceImplementation instance);
}
