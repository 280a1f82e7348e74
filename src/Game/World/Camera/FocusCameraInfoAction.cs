namespace Tidemark.Game;

/// <summary>Lets the camera show a place that is only known when it is asked for.</summary>
public sealed class FocusCameraInfoAction : Component
{
    [Authored] private float _additionalDelayTime;          // seconds
    [Authored] private float _additionalFocusTime;

    private Func<Transform?>? _target;

    /// <summary>Whether the camera shows the place just now.</summary>
    public bool IsActive { get; private set; }

    public void SetTarget(Func<Transform?> target) => _target = target;

    /// <param name="focusCallback">Called when the camera is there; at once if there is no place.</param>
    /// <param name="finishCallback">Called when the camera is back; never if there is no place.</param>
    /// <param name="delay">Seconds before the camera leaves.</param>
    /// <param name="useDelay">Whether the camera waits before it leaves.</param>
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

    // The camera forgets the wish of an object that is switched off, and does not call back.
    protected override void OnDisabled() => IsActive = false;
}
