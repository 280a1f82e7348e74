namespace Tidemark.Game;

/// <summary>Always turns its face to the player.</summary>
public sealed class Billboard : Component
{
    protected override void OnLateUpdate()
    {
        if (World.Find<IGameplayCamera>() is { } gameplay)
            Transform.Forward = -gameplay.Camera.Transform.Forward;
    }
}
