namespace Tidemark.Game;

/// <summary>Goods. They need room in the backpack, and wait on the ground until there is some.</summary>
public sealed class ResourceReward(Sprite? icon, ResourceType type, int amount) : ScatteredReward(icon, type, amount)
{
    protected override ResourceBehaviourType Behaviour => ResourceBehaviourType.Owed;
}
