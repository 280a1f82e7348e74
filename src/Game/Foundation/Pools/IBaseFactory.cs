namespace Tidemark.Game;

public interface IBaseFactory
{
    void ReturnAllProducts();

    /// <summary>Destroys the returned products, if the factory's pool type allows that.</summary>
    void UnloadInactiveProducts();

    /// <summary>Uses the fitting products of a set as templates. For tools that build levels.</summary>
    void UpdateFactoryProducts(ISet<IBaseFactoryProduct> products);

    /// <summary>Runs an action for each template.</summary>
    void ProcessFactoryProducts(Action<IBaseFactoryProduct> action);
}
