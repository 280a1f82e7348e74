namespace Tidemark.Game;

public static class SceneObjectFluentDescriptorExtensions
{
    public static ISceneObjectFluentDescriptor<T> CreateSceneObjectService<T>(this IServiceContainer container) where T : EngineObject => new SceneObjectFluentDescriptor<T>(container);
}
