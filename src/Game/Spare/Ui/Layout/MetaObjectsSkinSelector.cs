namespace Tidemark.Game;

/// <summary>Marks an object in the content. In the game it removes itself at once.</summary>
public sealed class MetaObjectsSkinSelector : Component
{
    protected override void OnCreated() => World.Destroy(this);
}
