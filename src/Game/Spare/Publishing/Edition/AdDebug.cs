namespace Tidemark.Game.Edition;

/// <summary>Ends the testing of adverts, so that no player meets it.</summary>
public sealed class AdDebug : SingletonBehaviour<AdDebug>
{
    protected override void OnUpdate() => World.Destroy(SceneObject);
    protected override void OnDisabled() => GameTest.useAdDebug = false;
}
