namespace Tidemark.Game.Edition;

/// <summary>Stands in scenes for trying adverts out, and leaves the game at once: no player meets the switches for it.</summary>
public sealed class AdDebug : SingletonBehaviour<AdDebug>
{
    protected override void OnUpdate() => World.Destroy(SceneObject);
    protected override void OnDisabled() => GameTest.useAdDebug = false;
}
