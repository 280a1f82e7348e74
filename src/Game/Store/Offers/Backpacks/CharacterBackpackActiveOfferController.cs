namespace Tidemark.Game;

/// <summary>Gives the hero a backpack for a while.</summary>
public sealed class CharacterBackpackActiveOfferController
    : BaseActiveOfferController<CharacterBackpackActiveOfferController, CharacterBackpackOfferController, BackpackType>
{
    public override float OfferTime => GameSettings.Instance.BackpackOfferTime;
}
