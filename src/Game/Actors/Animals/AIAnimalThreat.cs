namespace Tidemark.Game;

/// <summary>Marks an object from which animals run away.</summary>
public class AIAnimalThreat : Component, ITriggerTarget
{
    public virtual event Action<ITriggerTarget>? Disabled;

    /// <summary>How fast the threat moves, as a share of its full speed.</summary>
    public virtual float SpeedFactor => 1;

    /// <param name="trigger">The surroundings of a creature. In there the hero holds his weapon ready.</param>
    /// <param name="value">False when the threat leaves the surroundings.</param>
    public virtual void PrepareToHunt(AIAnimalThreatTrigger trigger, bool value) { }

    protected override void OnDisabled() => Disabled?.Invoke(this);
}
