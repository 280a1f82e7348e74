namespace Tidemark.Game;

/// <summary>The time in which the store works: the player is asked to wait, and cannot touch anything.</summary>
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
