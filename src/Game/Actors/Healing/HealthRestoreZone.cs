namespace Tidemark.Game;

/// <summary>Heals the hero completely when he first comes here on a visit to the level. A hero at full health uses the zone up, too.</summary>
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
