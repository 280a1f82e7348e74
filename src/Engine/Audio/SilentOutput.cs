namespace Tidemark.Engine;

/// <summary>Takes the place of the sound device where there is none, and remembers what would have been heard.</summary>
public sealed class SilentOutput : ISoundOutput
{
    private readonly List<AudioClip> _played = [];

    public IReadOnlyList<AudioClip> Played => _played;

    public void Play(Voice voice) => _played.Add(voice.Clip);
    public void Pause(bool paused) { }
}
