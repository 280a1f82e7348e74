namespace Tidemark.Game;

/// <summary>Heals the hero completely, once in each visit to the level.</summary>
public sealed class HealthRestoreZone : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private SceneObject? _state;         // seen while the zone can heal
    [Authored] private bool _active = true;

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            _state?.SetActive(value);
        }
    }

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (!_active)
            return;
        target.Health.Value += float.MaxValue;
        Active = false;
    }
}
