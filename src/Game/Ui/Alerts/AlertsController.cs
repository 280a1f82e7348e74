namespace Tidemark.Game;

/// <summary>The canvas on which alerts appear, over everything else.</summary>
public class AlertsController : Component
{
    [Authored] private Alert _alertTemplate = null!;

    public virtual IAlert Show(IAlertImpressionContext context)
    {
        var alert = World.Instantiate(_alertTemplate, Transform);
        alert.SceneObject.SetActive(true);
        alert.Show(context);
        return alert;
    }

    protected override void OnEnabled() => GetComponent<Canvas>()!.Camera = UICamera.Instance?.Camera;
}
