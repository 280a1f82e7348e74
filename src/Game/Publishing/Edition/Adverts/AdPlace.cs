namespace Tidemark.Game.Edition;

/// <summary>A rectangle of the screen that waits for an advert.</summary>
public abstract class AdPlace : Component
{
    public Box rectTrans => GetComponent<Box>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no box for an advert.");

    public abstract void Open();
}
