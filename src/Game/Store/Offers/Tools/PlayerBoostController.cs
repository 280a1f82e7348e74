namespace Tidemark.Game;

/// <summary>Knows which golden tool breaks everything at one blow, and for how long.</summary>
public sealed class PlayerBoostController : BaseOfferController<PlayerBoostController, UpgradeType>
{
    public override float Time => GameSettings.Instance.BoostTime;
    public override TimerIconType TimerIconType => TimerIconType.PlayerBoost;
    protected override float CooldownTime => GameSettings.Instance.BoostCooldownTime;

    /// <summary>A golden tool is for trees and rocks under the open sky, so its time stands still in caves and at home.</summary>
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
