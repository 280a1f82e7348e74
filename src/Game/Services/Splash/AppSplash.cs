namespace Tidemark.Game;

/// <summary>The picture that is shown while the game starts: the island, the sea and the name of the game.</summary>
public sealed class AppSplash : DefaultAppSplash
{
    [Authored] private SceneObject? _supportButton;

    protected override void OnCreated() => _supportButton?.SetActive(false);

    protected override void OnDestroyed() => World.Tweens.Kill(this);
}
