namespace Tidemark.Game;

/// <summary>Opens a screen with made-up data, to look at it or to test it. The class needs no registration, but a name such as <see cref="FailSample"/>.</summary>
public interface IScreenSample
{
    /// <summary>Seconds until the screen has come to rest.</summary>
    float OpeningTime => 1.5f;

    void Open();
}
