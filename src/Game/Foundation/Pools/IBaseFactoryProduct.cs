namespace Tidemark.Game;

/// <summary>Something that a factory hands out and takes back.</summary>
public interface IBaseFactoryProduct
{
    SceneObject SceneObject { get; }

    /// <summary>Gives it back to its factory.</summary>
    void Destroy();

    /// <summary>Destroys it for good.</summary>
    void Unload();
}
