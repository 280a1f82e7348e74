namespace Tidemark.Game;

/// <summary>Knows which backpack the hero has borrowed, and for how long. He borrows none while <see cref="GameSettings.BackpackEndlessEnable"/> is on.</summary>
public sealed class CharacterBackpackOfferController : BaseOfferController<CharacterBackpackOfferController, BackpackType>
{
    public override float Time => GameSettings.Instance.BackpackOfferTime;
    public override TimerIconType TimerIconType => TimerIconType.Backpack;
    protected override float CooldownTime => GameSettings.Instance.BackpackCooldownTime;

    protected override Sprite? GetIcon(BackpackType type) => GameSettings.Instance.GetBackPackOfferIcon(type);
}
