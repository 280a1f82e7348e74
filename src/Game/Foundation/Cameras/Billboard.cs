namespace Tidemark.Game;

/// <summary>Turns this object to the camera.</summary>
public sealed class Billboard : Component
{
    protected override void OnLateUpdate()
    {
        if (World.Find<IGameplayCamera>() is { } gameplay)
            Transform.Forward = -gameplay.Camera.Transform.Forward;
    }
}
