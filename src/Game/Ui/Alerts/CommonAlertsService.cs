namespace Tidemark.Game;

/// <summary>Shows alerts. If no scene has a canvas for them, the service creates one.</summary>
public sealed class CommonAlertsService : IAlertsService
{
    private const string DefaultResourcePath = "DefaultAlertsController";

    private readonly List<IAlert> _activeAlerts = [];           // the oldest first
    private AlertsController? _alertsController;

    /// <exception cref="InvalidOperationException">No scene has an alerts controller, and there is no template for one.</exception>
    public IAlert ShowAlert(AlertOptions options)
    {
        if (!_alertsController.IsAlive())
            _alertsController = FindController();
        _alertsController.SceneObject.SetActive(true);
        return _alertsController.Show(new ImpressionContext(_activeAlerts, options));
    }

    public void CloseAlert(IAlert? alert) => alert?.Close();
    public void CloseAlert(string tag) => _activeAlerts.Find(alert => alert.Tag == tag)?.Close();

    private static AlertsController FindController()
    {
        if (World.Current.Find<AlertsController>() is { } found)
            return found;
        var template = Resources.Find<AlertsController>(DefaultResourcePath) ?? throw new InvalidOperationException("Failed to get or create alerts controller.");
        var controller = World.Current.Instantiate(template);
        // A waiting sign may have to outlive the level.
        World.Current.Keep(controller.SceneObject);
        return controller;
    }

    private sealed class ImpressionContext(List<IAlert> activeAlerts, AlertOptions options) : IAlertImpressionContext
    {
        public AlertOptions Options => options;

        public void AddActiveAlert(IAlert alert) => activeAlerts.Add(alert);
        public void RemoveActiveAlert(IAlert alert) => activeAlerts.Remove(alert);
    }
}
