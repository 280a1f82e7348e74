namespace Tidemark.Game;

/// <summary>Switches the haze on or off for the camera on the same object.</summary>
public sealed class CameraFogModule : ComponentModule<Camera>
{
    [Authored(IsMain = true)] private FogMode _fogMode;

    private bool _hadFog;

    public Camera Camera => MainComponent;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_fogMode == FogMode.DoNotChange || !Camera.IsAlive())
            return;
        _hadFog = Camera.HasFog;
        Camera.HasFog = _fogMode == FogMode.Enabled;
    }

    protected override void OnDisabled()
    {
        if (_fogMode != FogMode.DoNotChange && Camera.IsAlive())
            Camera.HasFog = _hadFog;
    }
}
