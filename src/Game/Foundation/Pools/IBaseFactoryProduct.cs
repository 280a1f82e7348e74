namespace Tidemark.Game;

/// <summary>An object that a factory hands out and takes back.</summary>
public interface IBaseFactoryProduct
{
    SceneObject SceneObject { get; }

    /// <summary>Returns the product to its factory.</summary>
    void Destroy();

    /// <summary>Destroys the product for good.</summary>
    void Unload();
}
