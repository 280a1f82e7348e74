using System.Numerics;

namespace Tidemark.Game;

/// <summary>The king of the octopuses and his two guards, who go home one after the other.</summary>
public sealed class IntroNPCOctopulusWithEscort : Component
{
    private const float SetOutTime = 1.5f;                  // seconds
    private const float SqueezeDelay = 0.75f;               // seconds that the king walks to the mouth of the cave
    private const float SqueezeTime = 0.35f;                // seconds
    private const float EndTime = 4.5f;                     // seconds

    private static readonly Vector3 Squeezed = new(1.15f, 0.42f, 1.15f);

    [Authored] private Animator _octopulusAnimator = null!;
    [Authored] private Animator _crabmanAnimator = null!;
    [Authored] private Animator _sharkmanAnimator = null!;
    [Authored] private Transform _target = null!;
    [Authored] private SceneObject? _objectToEnable;        // switched on when all are gone
    [Authored] private SceneObject? _objectToDisable;
    [Authored] private string _octopulusAction = "CharacterAction_SuperAttack";

    public void Go()
    {
        _octopulusAnimator.SetTrigger(_octopulusAction);
        StartRoutine(Walk(_octopulusAnimator, SetOutTime));
        this.Delayed(SqueezeIn, SetOutTime + SqueezeDelay);
        StartRoutine(Walk(_crabmanAnimator, 1.75f));
        StartRoutine(Walk(_sharkmanAnimator, 2));
        this.Delayed(() => _objectToEnable?.SetActive(true), EndTime);
    }

    protected override void OnEnabled()
    {
        _objectToEnable?.SetActive(false);
        _objectToDisable?.SetActive(true);
    }

    /// <summary>Makes the king low and wide, as he is taller than the way into the cave.</summary>
    private void SqueezeIn()
    {
        var king = _octopulusAnimator.Transform;
        king.ScaleTo(king.LocalScale * Squeezed, SqueezeTime).SetEase(Ease.OutBack).SetId(this);
    }

    private IEnumerator<Wait> Walk(Animator figure, float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.For(IntroWalk.Go(figure.Transform, _target, figure));
        figure.SceneObject.SetActive(false);
        _objectToDisable?.SetActive(false);
    }
}
