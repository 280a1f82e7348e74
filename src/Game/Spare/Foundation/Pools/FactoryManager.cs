namespace Tidemark.Game;

/// <summary>Controls the factories on its object together.</summary>
public sealed class FactoryManager : Singleton<FactoryManager>
{
    private readonly List<IBaseFactory> _factories = [];

    public void ReturnAllProducts()
    {
        foreach (var factory in _factories)
        {
            if (EngineObject.Exists(factory))
                factory.ReturnAllProducts();
        }
    }

    public void UnloadInactiveProducts()
    {
        foreach (var factory in _factories)
        {
            if (EngineObject.Exists(factory))
                factory.UnloadInactiveProducts();
        }
    }

    protected override void OnCreated() => SceneObject.GetComponents(_factories);
}
