namespace Tidemark.Game;

/// <summary>How a product reaches the factory that made it.</summary>
internal interface IProductOwner
{
    void TakeBack(BaseFactoryProduct product);
    void Forget(BaseFactoryProduct product);
}
