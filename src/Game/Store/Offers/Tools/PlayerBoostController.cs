namespace Tidemark.Game;

/// <summary>Knows which golden tool the hero has, and for how long.</summary>
public sealed class PlayerBoostController : BaseOfferController<PlayerBoostController, UpgradeType>
{
    public override float Time => GameSettings.Instance.BoostTime;
    public override TimerIconType TimerIconType => TimerIconType.PlayerBoost;
    protected override float CooldownTime => GameSettings.Instance.BoostCooldownTime;

    /// <summary>The time of a golden tool stands still in caves and at home.</summary>
    protected override bool IsOfUse => Location.Instance is not ({ BattleZone: true } or { Home: true });

    /// <summary>Called when the hero arrives in a level.</summary>
    public void OnLevelLoaded()
    {
        foreach (var type in Active.Keys)
        {
            CreateTimerIcon(type);
            return;
        }
    }

    protected override Sprite? GetIcon(UpgradeType type) => GameSettings.Instance.GetUpgradeDescriptor(type).BoostIcon;
}
