namespace Tidemark.Game;

/// <summary>How far a character can strike or see.</summary>
public class CharacterHealthTrigger : BehaviourTargetedTrigger<CharacterHealth, CharacterHealthTriggerTarget>
{
    [Authored] private CapsuleCollider? _trigger;           // if null, found on this object
    [Authored] private TriggerBound? _triggerBound;
    [Authored] private bool _keepHeight;

    private float _height;

    public float Radius => Capsule.Radius;

    private CapsuleCollider Capsule => _trigger ??= GetComponent<CapsuleCollider>() ?? throw new InvalidOperationException($"The reach '{SceneObject.Path}' has no CapsuleCollider.");

    public void SetRadius(float radius)
    {
        if (!_keepHeight)
            _height = 2 * radius;
        else if (_height == 0)
            _height = Capsule.Height;
        Capsule.Radius = radius;
        Capsule.Height = Math.Max(_height, 2 * radius);
        _triggerBound?.SetRadius(radius);
    }

    public void ShowTriggerBound(bool show) => _triggerBound?.SceneObject.SetActive(show);

    // An enemy who has stumbled has a second collider, for his head. If only one of the two leaves the capsule, the enemy is still in reach.
    protected override void OnTriggerExit(Collider other)
    {
        if (!Capsule.Holds(other.Body))
            base.OnTriggerExit(other);
    }
}
