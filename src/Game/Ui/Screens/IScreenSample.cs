namespace Tidemark.Game;

/// <summary>
/// Opens a screen with made-up data: for the sheets that show all screens, for test levels and for tests. The class needs no registration.
/// It is named after the screen, as FailSample is, and its file lies beside the screen's own.
/// </summary>
public interface IScreenSample
{
    /// <summary>Seconds until the screen has come to rest.</summary>
    float OpeningTime => 1.5f;

    void Open();
}
