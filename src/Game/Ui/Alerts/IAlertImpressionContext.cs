namespace Tidemark.Game;

/// <summary>What an alert shows, and where it reports that it has come and gone.</summary>
public interface IAlertImpressionContext
{
    AlertOptions Options { get; }

    void AddActiveAlert(IAlert alert);
    void RemoveActiveAlert(IAlert alert);
}
