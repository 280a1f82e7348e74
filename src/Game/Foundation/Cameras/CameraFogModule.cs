namespace Tidemark.Game;

/// <summary>Lets the camera beside it see the haze of the level, or not, as long as this is on.</summary>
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
