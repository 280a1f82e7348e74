namespace Tidemark.Engine;

/// <summary>The ears of the player. The newest listener that is on counts; sources with a reach fade with the way to it.</summary>
public sealed class AudioListener : Component
{
    protected internal override void OnEnabled() => World.Audio.Add(this);
    protected internal override void OnDisabled() => World.Audio.Remove(this);
}
