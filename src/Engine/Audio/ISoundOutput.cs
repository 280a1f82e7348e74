namespace Tidemark.Engine;

/// <summary>Plays the voices of the world.</summary>
public interface ISoundOutput
{
    /// <summary>Begins to play a voice. The call does not wait until its clip is made.</summary>
    void Play(Voice voice);

    void Pause(bool paused);
}
