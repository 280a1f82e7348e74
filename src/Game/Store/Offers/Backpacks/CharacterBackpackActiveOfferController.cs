namespace Tidemark.Game;

/// <summary>Backpacks that are offered for a while.</summary>
public sealed class CharacterBackpackActiveOfferController
    : BaseActiveOfferController<CharacterBackpackActiveOfferController, CharacterBackpackOfferController, BackpackType>
{
    public override float OfferTime => GameSettings.Instance.BackpackOfferTime;
}
