namespace Tidemark.Engine;

/// <summary>Plays voices on a device.</summary>
public interface ISoundOutput
{
    /// <summary>Begins to play a voice, and follows its changes until it ends or is stopped. The call never waits: a clip that is still to be made is heard once it is ready.</summary>
    void Play(Voice voice);

    /// <summary>Pauses all voices while nobody can see the game.</summary>
    void Pause(bool paused);
}
