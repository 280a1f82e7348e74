namespace Tidemark.Game;

public interface IBaseFactory
{
    void ReturnAllProducts();

    /// <summary>Destroys what lies in the pool, if its type allows that.</summary>
    void UnloadInactiveProducts();

    /// <summary>Takes the fitting products of the set as templates, for tools that put levels together.</summary>
    void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products);

    /// <summary>Calls the action for each template.</summary>
    void ProcessFactoryProducts(Action<IBaseFactoryProduct> action);
}
