namespace Tidemark.Game;

public interface IBaseFactory
{
    void ReturnAllProducts();

    /// <summary>Destroys the returned products, if the factory's pool type allows that.</summary>
    void UnloadInactiveProducts();

    /// <summary>Looks for this factory's kind of product in the set, and uses what it finds as the new templates.</summary>
    void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products);

    /// <summary>Runs an action for each template.</summary>
    void ProcessFactoryProducts(Action<IBaseFactoryProduct> action);
}
