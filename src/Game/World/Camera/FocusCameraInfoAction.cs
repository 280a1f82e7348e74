namespace Tidemark.Game;

/// <summary>Lets the camera show a place for a moment.</summary>
public sealed class FocusCameraInfoAction : Component
{
    [Authored] private float _additionalDelayTime;          // seconds
    [Authored] private float _additionalFocusTime;

    private Func<Transform?>? _target;

    /// <summary>Whether the camera is about to show the place, shows it or comes back from there.</summary>
    public bool IsActive { get; private set; }

    /// <param name="target">Finds the place when <see cref="Execute"/> is called.</param>
    public void SetTarget(Func<Transform?> target) => _target = target;

    /// <param name="focusCallback">Called when the camera arrives at the place, or when it stays with the hero instead.</param>
    /// <param name="finishCallback">Called when the camera is back, or when it stays with the hero instead. Not called if the place is gone.</param>
    /// <param name="delay">Seconds before the camera leaves. Used only with <paramref name="useDelay"/>, and added to the delay from content.</param>
    /// <param name="useDelay">Whether the camera waits before it leaves. If the player steers the hero when the wait is over, the camera stays with him.</param>
    public void Execute(Action? focusCallback, Action? finishCallback, float delay = 0, bool useDelay = false)
    {
        var target = _target?.Invoke();
        // The place may be gone by now, for example a site that has been built.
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

    // When this object is switched off, the camera turns back without the callbacks.
    protected override void OnDisabled() => IsActive = false;
}
