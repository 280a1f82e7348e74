namespace Tidemark.Game;

/// <summary>
/// Opens a screen with made-up data, for the sheet on which all screens are seen. Its class needs no registration; it is named
/// after what it shows and stands beside it.
/// </summary>
public interface IScreenSample
{
    /// <summary>Seconds until the screen has come to rest.</summary>
    float OpeningTime => 1.5f;

    void Open();
}
