namespace Tidemark.Game;

/// <summary>Lets the camera show a place that is looked up only when the player is to see it.</summary>
public sealed class FocusCameraInfoAction : Component
{
    [Authored] private float _additionalDelayTime;          // seconds
    [Authored] private float _additionalFocusTime;

    private Func<Transform?>? _target;

    /// <summary>Whether the camera is about to show the place, shows it or comes back from there.</summary>
    public bool IsActive { get; private set; }

    public void SetTarget(Func<Transform?> target) => _target = target;

    /// <param name="focusCallback">Called when the camera is there, or does not leave after all.</param>
    /// <param name="finishCallback">Called when the camera is back, or does not leave after all. Not called if the place is gone.</param>
    /// <param name="delay">With <paramref name="useDelay"/>, seconds before the camera leaves, besides those from content.</param>
    /// <param name="useDelay">Whether the camera waits before it leaves. It may then stay with a hero who walks on.</param>
    public void Execute(Action? focusCallback, Action? finishCallback, float delay = 0, bool useDelay = false)
    {
        var target = _target?.Invoke();
        // The place may be gone by now, such as a site that was built meanwhile.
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
