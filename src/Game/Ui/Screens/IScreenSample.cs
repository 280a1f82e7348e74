namespace Tidemark.Game;

/// <summary>
/// Opens a screen with made-up data, for the sheet on which all screens are seen. Its class needs no registration. The class is named
/// after what it shows, and its file lies beside that.
/// </summary>
public interface IScreenSample
{
    /// <summary>Seconds until the screen has come to rest.</summary>
    float OpeningTime => 1.5f;

    void Open();
}
