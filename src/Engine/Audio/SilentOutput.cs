namespace Tidemark.Engine;

/// <summary>Takes the place of the sound device in tests and in runs without a window, and remembers which clips were played.</summary>
public sealed class SilentOutput : ISoundOutput
{
    private readonly List<AudioClip> _played = [];

    public IReadOnlyList<AudioClip> Played => _played;

    public void Play(Voice voice) => _played.Add(voice.Clip);
    public void Pause(bool paused) { }
}
