namespace Tidemark.Game;

/// <summary>Controls the factories on its object and below it together.</summary>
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
