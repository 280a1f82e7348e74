namespace Tidemark.Engine;

/// <summary>Plays voices on a device.</summary>
public interface ISoundOutput
{
    /// <summary>Begins with a voice and follows it until it has ended or was stopped. It never waits for a clip that is still to be made.</summary>
    void Play(Voice voice);

    /// <summary>Holds everything while nobody can see the game, and goes on where it stopped.</summary>
    void Pause(bool paused);
}
