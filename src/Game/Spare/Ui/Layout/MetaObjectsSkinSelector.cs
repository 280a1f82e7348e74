namespace Tidemark.Game;

/// <summary>Keeps a place in content and is gone as soon as the object comes.</summary>
public sealed class MetaObjectsSkinSelector : Component
{
    protected override void OnCreated() => World.Destroy(this);
}
