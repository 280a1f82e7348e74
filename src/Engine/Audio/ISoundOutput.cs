namespace Tidemark.Engine;

/// <summary>Plays the voices of the world.</summary>
public interface ISoundOutput
{
    /// <summary>Begins to play a voice. If the samples of its clip are not ready yet, the voice is heard later.</summary>
    void Play(Voice voice);

    void Pause(bool paused);
}
