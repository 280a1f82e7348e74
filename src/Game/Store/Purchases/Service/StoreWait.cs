namespace Tidemark.Game;

/// <summary>Asks the player to wait while the store works, and takes no input from him.</summary>
internal sealed class StoreWait
{
    private readonly bool _wasInputEnabled = IapServiceSupport.UserInputEnabled;
    private readonly IAlert? _alert;

    public StoreWait(bool showAlert)
    {
        if (showAlert)
            _alert = IapServiceSupport.ShowLoadingIndicator(EngineIapConfig.PleaseWaitMessage, "iap_please_wait");
        IapServiceSupport.UserInputEnabled = false;
    }

    public void End()
    {
        IapServiceSupport.UserInputEnabled = _wasInputEnabled;
        _alert?.Close();
    }
}
