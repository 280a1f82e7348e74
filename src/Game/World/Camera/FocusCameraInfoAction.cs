namespace Tidemark.Game;

/// <summary>Lets the camera show a place that is only known when it is asked for.</summary>
public sealed class FocusCameraInfoAction : Component
{
    [Authored] private float _additionalDelayTime;          // seconds
    [Authored] private float _additionalFocusTime;

    private Func<Transform?>? _target;

    /// <summary>Whether it is shown just now.</summary>
    public bool IsActive { get; private set; }

    public void SetTarget(Func<Transform?> target) => _target = target;

    /// <param name="focusCallback">When the camera is there; at once without a place.</param>
    /// <param name="finishCallback">When it is back.</param>
    /// <param name="delay">Seconds before it leaves.</param>
    /// <param name="useDelay">Whether it waits at all.</param>
    public void Execute(Action? focusCallback, Action? finishCallback, float delay = 0, bool useDelay = false)
    {
        var target = _target?.Invoke();
        // The site that asked may be built by now.
        if (!IsActiveAndEnabled || !target.IsAlive() || GameplayCamera.Instance is not { } camera)
        {
            IsActive = false;
            focusCallback?.Invoke();
            return;
        }
        IsActive = true;
        camera.FocusTarget(
            this, target, useDelay ? _additionalDelayTime + delay : 0, GameSettings.Instance.TutorialCameraFocusTime + _additionalFocusTime,
            focusCallback, () =>
            {
                IsActive = false;
                finishCallback?.Invoke();
            },
            isAsked: !useDelay);
    }

    // The camera forgets whoever goes.
    protected override void OnDisabled() => IsActive = false;
}
