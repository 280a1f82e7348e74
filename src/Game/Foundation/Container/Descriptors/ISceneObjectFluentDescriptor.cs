namespace Tidemark.Game;

/// <summary>Registers a component or settings file that is made when the service is first asked for.</summary>
public interface ISceneObjectFluentDescriptor<T> :
    IFluentGeneral<ISceneObjectFluentDescriptor<T>>,
    IFluentImplementationInstance<ISceneObjectFluentDescriptor<T>, T>
    where T : EngineObject
{
    /// <summary>Names the prefab, or other content, that the service comes from.</summary>
    ISceneObjectFluentDescriptor<T> SetPathToResource(string path);

    ISceneObjectFluentDescriptor<T> SetReferenceToResource(T reference);

    /// <summary>Whether what was found by its path is kept for later requests.</summary>
    ISceneObjectFluentDescriptor<T> SetKeepReferenceToResource(bool keep);

    /// <summary>Whether a copy is handed out instead of the thing itself.</summary>
    ISceneObjectFluentDescriptor<T> SetInstantiateOnDemand(bool instantiate);
}
