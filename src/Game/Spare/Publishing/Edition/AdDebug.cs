namespace Tidemark.Game.Edition;

/// <summary>The switches for trying adverts out. They stand in some scenes, but remove themselves at once, so that no player finds them.</summary>
public sealed class AdDebug : SingletonBehaviour<AdDebug>
{
    protected override void OnUpdate() => World.Destroy(SceneObject);
    protected override void OnDisabled() => GameTest.useAdDebug = false;
}
