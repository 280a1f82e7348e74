namespace Tidemark.Engine;

/// <summary>The ears of the player: a source with a reach is quieter the farther it is from here. Of several listeners the one that was switched on last counts.</summary>
public sealed class AudioListener : Component
{
    protected internal override void OnEnabled() => World.Audio.Add(this);
    protected internal override void OnDisabled() => World.Audio.Remove(this);
}
