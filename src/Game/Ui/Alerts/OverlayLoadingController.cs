namespace Tidemark.Game;

/// <summary>A waiting sign, which stays for a minimum time so that it does not just flicker.</summary>
public sealed class OverlayLoadingController : Component
{
    [Authored] private int _minimumTime = 2000;                 // milliseconds

    private double _startedIn;

    public void Activate()
    {
        _startedIn = World.Clock.UnscaledTime;
        SceneObject.SetActive(true);
    }

    public async void Deactivate(Action? callback = null)
    {
        var left = _minimumTime / 1000f - (float)(World.Clock.UnscaledTime - _startedIn);
        if (left > 0)
            await World.Tasks.Delay(left);
        if (this.IsAlive())
            SceneObject.SetActive(false);
        callback?.Invoke();
    }
}
