namespace Tidemark.Game;

/// <summary>Registers a component or settings file as a service.</summary>
public interface ISceneObjectFluentDescriptor<T> :
    IFluentGeneral<ISceneObjectFluentDescriptor<T>>,
    IFluentImplementationInstance<ISceneObjectFluentDescriptor<T>, T>
    where T : EngineObject
{
    /// <summary>Sets the content from which the service comes.</summary>
    ISceneObjectFluentDescriptor<T> SetPathToResource(string path);

    ISceneObjectFluentDescriptor<T> SetReferenceToResource(T reference);

    /// <summary>Whether content found by its path is kept for later requests.</summary>
    ISceneObjectFluentDescriptor<T> SetKeepReferenceToResource(bool keep);

    /// <summary>Whether the service is a copy of the content, and not the content itself.</summary>
    ISceneObjectFluentDescriptor<T> SetInstantiateOnDemand(bool instantiate);
}
