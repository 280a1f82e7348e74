using System.Numerics;

namespace Tidemark.Game;

/// <summary>The great tentacle beside the ship. It waits until the hero stands before it, and strikes.</summary>
public sealed class IntroTentacle : ResourceCollectorTrigger
{
    private const float RiseTime = 0.5f;                    // seconds
    private const float BlowTime = 0.35f;
    private const float Depth = 7;                          // metres
    private const float FullHealth = 1000;                  // only fills the health bar, as nothing can hurt this tentacle

    [Authored] private Animator _animator = null!;
    [Authored] private Transform _shipCrushPoint = null!;
    [Authored] private HealthController _healthController = null!;

    private Vector3 _risenPlace;
    private bool _ready;
    private Action? _interacted;

    public void RiseUp()
    {
        _animator.SceneObject.SetActive(true);
        _animator.Transform.MoveTo(_risenPlace, RiseTime).SetEase(Ease.OutBack);
        _animator.SetTrigger("RiseUpDirect");
        _healthController.ShowHealthBar();
        FeedbacksLibrary.Instance?.OctopusTentacleRise.Play();
    }

    /// <param name="interacted">Called when the tentacle has struck.</param>
    public void Ready(Action interacted)
    {
        (_interacted, _ready) = (interacted, true);
        TryInteract();
    }

    protected override void OnCreated()
    {
        _risenPlace = _animator.Transform.Position;
        _animator.Transform.Position = _risenPlace - Depth * Vector3.UnitY;
        _animator.SceneObject.SetActive(false);
        _healthController.Initialize(FullHealth, showHealthBar: false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _healthController.Deinitialize();
    }

    protected override void OnBeginInteraction(ResourceCollector target) => TryInteract();

    private void TryInteract()
    {
        if (!_ready || Targets.Count == 0)
            return;
        _ready = false;
        _animator.SetTrigger("Attack");
        this.Delayed(() =>
        {
            CustomVfx.Create(CustomVfxType.FxFirePoof, _shipCrushPoint.Position);
            FeedbacksLibrary.Instance?.OctopusTentacleHit.Play();
            GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default);
            _interacted?.Invoke();
        }, BlowTime);
    }
}
