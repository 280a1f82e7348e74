namespace Tidemark.Game;

/// <summary>The factory of a product, as the product sees it.</summary>
internal interface IProductOwner
{
    void TakeBack(BaseFactoryProduct product);
    void Forget(BaseFactoryProduct product);
}
