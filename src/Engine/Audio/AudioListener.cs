namespace Tidemark.Engine;

/// <summary>The ears of the player. The newest listener that is on counts. A source with a reach is quieter the farther it is away.</summary>
public sealed class AudioListener : Component
{
    protected internal override void OnEnabled() => World.Audio.Add(this);
    protected internal override void OnDisabled() => World.Audio.Remove(this);
}
