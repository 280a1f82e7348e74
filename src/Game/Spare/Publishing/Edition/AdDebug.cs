namespace Tidemark.Game.Edition;

/// <summary>The switches for trying adverts out. In a scene they remove themselves in the first tick, so that no player finds them.</summary>
public sealed class AdDebug : SingletonBehaviour<AdDebug>
{
    protected override void OnUpdate() => World.Destroy(SceneObject);
    protected override void OnDisabled() => GameTest.useAdDebug = false;
}
