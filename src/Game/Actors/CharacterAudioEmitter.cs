namespace Tidemark.Game;

/// <summary>Where the sounds of a character come from.</summary>
public sealed class CharacterAudioEmitter : Component
{
    [Authored(IsMain = true)] private AudioSource? _audioSource;
    [Authored] private MinMax _pitch = new(1, 1);

    public AudioSource? Source => _audioSource;

    public void RandomizePitch() => _audioSource?.Pitch = World.Random.Range(_pitch.Min, _pitch.Max);
}
