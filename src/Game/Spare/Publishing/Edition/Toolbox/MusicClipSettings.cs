namespace Tidemark.Game.Edition;

/// <summary>A piece of music and how it is played.</summary>
public sealed class MusicClipSettings
{
    [field: Authored(IsMain = true)] public AudioClip? Clip { get; private set; }
    [field: Authored] public float Volume { get; private set; } = 1;
    [field: Authored] public float Pitch { get; private set; } = 1;
    [field: Authored] public bool Loop { get; private set; } = true;
}
