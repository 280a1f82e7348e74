namespace Tidemark.Game;

/// <summary>Goods. They lie on the ground until the hero has room for them.</summary>
public sealed class ResourceReward(Sprite? icon, ResourceType type, int amount) : ScatteredReward(icon, type, amount)
{
    protected override ResourceBehaviourType Behaviour => ResourceBehaviourType.Owed;
}
