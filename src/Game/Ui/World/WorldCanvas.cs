namespace Tidemark.Game;

/// <summary>Lets a canvas in the world take touches through the camera that shows the level.</summary>
public sealed class WorldCanvas : Component
{
    protected override void OnStarted() => GetComponent<Canvas>()!.Camera = World.Find<IGameplayCamera>()?.Camera;
}
