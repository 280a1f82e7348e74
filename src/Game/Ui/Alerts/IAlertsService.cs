namespace Tidemark.Game;

/// <summary>Shows short messages, hints and waiting signs over all screens.</summary>
public interface IAlertsService
{
    IAlert ShowAlert(AlertOptions options);
    void CloseAlert(IAlert? alert);

    /// <summary>Closes the oldest alert with this tag.</summary>
    void CloseAlert(string tag);
}
