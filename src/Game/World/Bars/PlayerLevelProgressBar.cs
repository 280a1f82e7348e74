using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows the level of the hero, on the HUD or on a page.</summary>
public sealed class PlayerLevelProgressBar : ExperienceBar
{
    [Authored] private bool _isLevelHUD;

    private IUpgradeDescriptor? _fighting;

    protected override int SavedXP => Save.PlayerXP;

    protected override int LevelFor(int xp) => GameSettings.Instance.GetPlayerLevelForXP(xp);
    protected override int XPFor(int level) => GameSettings.Instance.GetXPForPlayerLevel(level);

    protected override string Format(int level) => _isLevelHUD ? base.Format(level) : string.Create(CultureInfo.CurrentCulture, $"<color=#16e1ff>{level}</color>");

    protected override void Celebrate(int level) => Location.Instance?.PlayerCharacter?.CelebrateLevel();

    protected override void Listen(bool isOn)
    {
        if (!_isLevelHUD)
            return;
        if (isOn)
            Save.PlayerXPUpdated += OnXPUpdated;
        else
            Save.PlayerXPUpdated -= OnXPUpdated;
    }

    protected override void DeferredAwake()
    {
        if (!_isLevelHUD)
            return;
        _fighting = GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.PlayerAttackPower);
        _fighting.UpgradeApplied += OnUpgradeApplied;
        OnUpgradeApplied();
    }

    protected override void DeferredOnDestroy() => _fighting?.UpgradeApplied -= OnUpgradeApplied;

    // The bar is hidden until the hero can fight.
    private void OnUpgradeApplied() => SceneObject.SetActive(_fighting is { CurrentLevel: > 0 });
}
