namespace Tidemark.Game;

/// <summary>Counts the enemies near the hero. Nothing uses the count now.</summary>
public sealed class CharacterPetControllerTrigger : BehaviourTrigger<AIEnemy>
{
    [Authored] private SphereCollider _collider = null!;

    public bool Slowdown => Targets.Count > 0;

    protected override void OnCreated()
    {
        _collider.Radius = GameSettings.Instance.SlowdownPetNearEnemyRadius;
        _collider.Enabled = _collider.Radius > 0;
    }
}
