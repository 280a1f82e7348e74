namespace Tidemark.Game;

/// <summary>The king of the octopuses, who drags the princess along.</summary>
public sealed class IntroNPCOctopulusWithPrincess : Component
{
    [Authored] private Animator _octopulusAnimator = null!;
    [Authored] private Animator _princessAnimator = null!;
    [Authored] private Transform? _root;                    // the object that holds both; this one unless content names another
    [Authored] private Transform _target = null!;
    [Authored] private bool _stand;                         // the princess does not struggle
    [Authored] private SceneObject? _objectToEnable;        // switched on when both are gone

    private Transform Root => _root ?? Transform;

    public void Go() => StartRoutine(Walk());

    protected override void OnEnabled()
    {
        _princessAnimator.SetTrigger(_stand ? "Idle" : "Resist");
        if (!_stand)
            _objectToEnable?.SetActive(false);
    }

    private IEnumerator<Wait> Walk()
    {
        yield return Wait.For(IntroWalk.Go(Root, _target, _octopulusAnimator, _princessAnimator));
        _objectToEnable?.SetActive(true);
        Root.SceneObject.SetActive(false);
    }
}
