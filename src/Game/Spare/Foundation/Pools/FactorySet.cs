namespace Tidemark.Game;

/// <summary>Lets all factories on this object and below it take back their products together, or destroy the unused ones where the factory allows that.</summary>
public sealed class FactorySet : Singleton<FactorySet>
{
    private List<IBaseFactory>? _factories;

    private List<IBaseFactory> Factories => _factories ??= GetComponentsInChildren<IBaseFactory>();

    public void ReturnAllProducts()
    {
        foreach (var factory in Factories)
        {
            if (EngineObject.Exists(factory))
                factory.ReturnAllProducts();
        }
    }

    public void UnloadInactiveProducts()
    {
        foreach (var factory in Factories)
        {
            if (EngineObject.Exists(factory))
                factory.UnloadInactiveProducts();
        }
    }
}
