namespace Tidemark.Game;

/// <summary>The factory that has handed out a product.</summary>
internal interface IProductOwner
{
    void TakeBack(BaseFactoryProduct product);
    void Forget(BaseFactoryProduct product);
}
