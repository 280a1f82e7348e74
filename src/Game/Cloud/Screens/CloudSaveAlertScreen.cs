namespace Tidemark.Game;

/// <summary>Tells that the save in the cloud needs a newer game.</summary>
public sealed class CloudSaveAlertScreen : PopupScreen<CloudSaveAlertScreen, CloudSaveAlertScreen.Input, object>
{
    [Authored] private LocalizedTextModule _messageText = null!;

    /// <param name="RemoteGameVersion">The version that the save needs, such as "1.3.0.0".</param>
    public sealed record Input(string RemoteGameVersion);

    protected override void OnLoaded(Input parameters)
    {
        _messageText.Formatter = (culture, text) => string.Format(culture, text, parameters.RemoteGameVersion, BuildInfo.FormatedVersion);
        base.OnLoaded(parameters);
    }
}
