namespace Tidemark.Game;

/// <summary>Goods. They stay on the ground until the hero comes for them.</summary>
public sealed class ResourceReward(Sprite? icon, ResourceType type, int amount) : ScatteredReward(icon, type, amount)
{
    protected override ResourceBehaviourType Behaviour => ResourceBehaviourType.Owed;
}
