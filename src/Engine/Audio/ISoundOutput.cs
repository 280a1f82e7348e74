namespace Tidemark.Engine;

/// <summary>Plays voices on a device.</summary>
public interface ISoundOutput
{
    /// <summary>Begins to play a voice, and follows its changes until it has ended or was stopped. It never waits for a clip that is still to be made.</summary>
    void Play(Voice voice);

    /// <summary>Pauses all voices while nobody can see the game.</summary>
    void Pause(bool paused);
}
