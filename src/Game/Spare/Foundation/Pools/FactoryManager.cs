namespace Tidemark.Game;

/// <summary>Lets all factories on this object take back their products together, or destroy the unused ones where the factory allows that.</summary>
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
