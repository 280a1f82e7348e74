namespace Tidemark.Game.Edition;

/// <summary>Ends the trying out of adverts, so that no player meets it: in its first tick it removes itself and clears <see cref="GameTest.useAdDebug"/>.</summary>
public sealed class AdDebug : SingletonBehaviour<AdDebug>
{
    protected override void OnUpdate() => World.Destroy(SceneObject);
    protected override void OnDisabled() => GameTest.useAdDebug = false;
}
