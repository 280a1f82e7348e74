namespace Tidemark.Game;

/// <summary>A full-screen view that is shown while the game starts.</summary>
public abstract class LoomAppSplash : Component
{
    private const float HideTime = 0.6f;        // seconds

    [Authored] private Group _canvasGroup = null!;

    private Camera? _camera;
    private ClearMode _clear;

    /// <summary>Whether the view fades out. The player can already play then.</summary>
    public bool IsHiding { get; private set; }

    /// <summary>Prepares the view. The game never calls this, so a view looks as its prefab has it.</summary>
    public abstract void Show(LoomAppSplashConfig config);

    public virtual void HideAndDestroy(LoomAppSplashConfig config)
    {
        IsHiding = true;
        _canvasGroup.BlocksPointer = false;
        RestoreCameraSettings();
        _canvasGroup.FadeTo(0, HideTime)
            .SetEase(Ease.InExpo).SetUnscaled().SetTarget(this)
            .OnCompleted(() => World.Destroy(SceneObject));
    }

    /// <summary>Hides the world behind the view.</summary>
    protected void ApplyCameraSettings()
    {
        if (UICamera.Instance?.Camera is not { } camera)
            return;
        (_camera, _clear) = (camera, camera.Clear);
        camera.Clear = ClearMode.Color;
    }

    protected void RestoreCameraSettings()
    {
        if (_camera.IsAlive())
            _camera.Clear = _clear;
    }
}
