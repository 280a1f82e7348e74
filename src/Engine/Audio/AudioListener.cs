namespace Tidemark.Engine;

/// <summary>The ears of the player. Of several listeners the one that was switched on last counts.</summary>
public sealed class AudioListener : Component
{
    protected internal override void OnEnabled() => World.Audio.Add(this);
    protected internal override void OnDisabled() => World.Audio.Remove(this);
}
