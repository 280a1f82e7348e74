namespace Tidemark.Game;

/// <summary>Gives the hero a backpack for a while. Not used while <see cref="GameSettings.BackpackEndlessEnable"/> is on.</summary>
public sealed class CharacterBackpackActiveOfferController
    : BaseActiveOfferController<CharacterBackpackActiveOfferController, CharacterBackpackOfferController, BackpackType>
{
    public override float OfferTime => GameSettings.Instance.BackpackOfferTime;
}
