namespace Tidemark.Game;

internal sealed class SceneObjectFluentDescriptor<T> : FluentDescriptorBase<ISceneObjectFluentDescriptor<T>>, ISceneObjectFluentDescriptor<T> where T : EngineObject
{
    private string _path = "";
    private T? _reference;
    private bool _keepReference;
    private bool _instantiate = true;

    public SceneObjectFluentDescriptor(IServiceContainer container) : base(container) => ImplementationFactory = _ => CreateInstance();

    public ISceneObjectFluentDescriptor<T> SetImplementationInstance(T instance)
    {
        ImplementationInstance = instance;
        return this;
    }

    public ISceneObjectFluentDescriptor<T> SetPathToResource(string path)
    {
        _path = path;
        return this;
    }

    public ISceneObjectFluentDescriptor<T> SetReferenceToResource(T reference)
    {
        _reference = reference;
        return this;
    }

    public ISceneObjectFluentDescriptor<T> SetKeepReferenceToResource(bool keep)
    {
        _keepReference = keep;
        return this;
    }

    public ISceneObjectFluentDescriptor<T> SetInstantiateOnDemand(bool instantiate)
    {
        _instantiate = instantiate;
        return this;
    }

    protected override void Build() => ImplementationType ??= typeof(T);

    private EngineObject? CreateInstance()
    {
        if (_reference.IsAlive())
            return _instantiate ? Resources.Copy(_reference) : _reference;
        if (_path.Length > 0)
        {
            var found = Resources.Find<T>(_path);
            if (_keepReference)
                _reference = found;
            if (_instantiate)
                return Resources.Copy(found ?? throw Resources.Missing<T>(_path));
            if (found is not null)
                return found;
        }
        if (typeof(T).IsAssignableTo(typeof(Component)))
            return CreateComponent();
        return typeof(T).IsAssignableTo(typeof(SettingsAsset)) ? Activator.CreateInstance<T>() : null;
    }

    private Component CreateComponent()
    {
        var home = World.Current.CreateObject(typeof(T).Name);
        var component = home.AddComponent(typeof(T));
        if (Lifetime != ServiceLifetime.Transient)
            World.Current.Keep(home);
        return component;
    }
}
