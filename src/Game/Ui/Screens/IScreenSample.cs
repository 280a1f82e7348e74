namespace Tidemark.Game;

/// <summary>Opens a screen with made-up data, to look at it or to test it. <see cref="ScreenSamples"/> finds each class that implements this. Its name must end in Sample.</summary>
public interface IScreenSample
{
    /// <summary>Seconds until the screen has come to rest.</summary>
    float OpeningTime => 1.5f;

    void Open();
}
