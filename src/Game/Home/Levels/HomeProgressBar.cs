using Tidemark.Game.Edition;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows the experience of the home, which grows with new furniture.</summary>
public sealed class HomeProgressBar : ExperienceBar
{
    private const float Pop = 0.2f;                         // seconds
    private const float PopDelay = 0.25f;                   // seconds

    [Authored] private Group _canvasGroup = null!;
    [Authored] private Transform? _chest;                   // the picture of the chest that the next level brings
    [Authored] private LoomButton? _homeLevelInfoButton;
    [Authored] private bool _isOnHud = true;                // false in the editor, where the bar only shows the experience

    private int _level;

    protected override int SavedXP => Save.HomeXp;

    protected override int LevelFor(int xp) => GameSettings.Instance.GetLevelForHomeXP(xp);
    protected override int XPFor(int level) => GameSettings.Instance.GetHomeXPForLevel(level);

    protected override void Listen(bool isOn)
    {
        if (!isOn)
        {
            Save.HomeXPUpdated -= OnHomeXPUpdated;
            return;
        }
        Save.HomeXPUpdated += OnHomeXPUpdated;
        _canvasGroup.Alpha = Save.HomeXp > 0 ? 1 : 0;
        _level = Save.HomeXPLevel;
    }

    protected override void DeferredAwake()
    {
        base.DeferredAwake();
        _homeLevelInfoButton?.OnClick += ShowHomeUpgradeScreen;
    }

    /// <summary>Explains how the home gets its next level if the present mission asks for that, a few times at most.</summary>
    protected override void DeferredStart()
    {
        base.DeferredStart();
        var mission = Save.CurrentTutorial;
        if (!_isOnHud || !mission.Contains(UpgradeHomeMissionCondition.UpgradeHomeMissionMask, StringComparison.Ordinal)
            || mission == Save.PreviousUpgradeHomeTutorial || Save.UpgradeHomeTutorialCount > GameSettings.Instance.UpgradeHomeTutorialCount)
            return;
        ShowHomeUpgradeScreen();
        Save.PreviousUpgradeHomeTutorial = mission;
        Save.UpgradeHomeTutorialCount++;
    }

    private static void ShowHomeUpgradeScreen()
    {
        if (!UIScreenLayout.IsOpen<UpgradeHomeScreen>())
            UpgradeHomeScreen.Show();
        AD.CloseHutui();
    }

    private void OnHomeXPUpdated(int xp)
    {
        var isFirst = _canvasGroup.Alpha == 0 && xp > 0;
        _canvasGroup.Alpha = xp > 0 ? 1 : 0;
        UpdateXP(xp, animated: true, FindSource());
        // The chest belongs to the player at once, before the bar has filled.
        if (_isOnHud && Save.HomeXPLevel > _level && Save.GetNextHomeProductForDropInShopAndHouse().Length > 0 && Location.Instance is { } level)
            StartRoutine(Drop(Paymaster.OweChest(OfferResourceType.HomeProductChest, HomeRoomSet.Instance?.CurrentRoom?.Middle ?? level.RealPlayerCurrentPosition, "home_product_chest")));
        _level = Save.HomeXPLevel;
        if (!isFirst || _chest is not { } chest)
            return;
        chest.LocalScale = Vector3.Zero;
        // The picture of the chest has a tween of its own, because the next gain ends the tweens of the bar.
        World.Tweens.Sequence().AppendInterval(ArrivalTime + PopDelay).Append(chest.ScaleTo(1.2f, Pop)).Append(chest.ScaleTo(1, Pop)).SetId(chest);
    }

    /// <summary>Where the experience flies from: the middle of the room while the editor hides the hero, else null.</summary>
    private static Vector3? FindSource() =>
        HomeRoomSet.Instance?.CurrentRoom is { } room && Location.Instance?.PlayerCharacter is not { SceneObject.IsActive: true } ? room.Middle : null;

    private static IEnumerator<Wait> Drop(Debt chest)
    {
        yield return Wait.Seconds(ArrivalTime);
        // The chest waits while the player furnishes, as he could set a piece onto it, and while the hero is outside and would not see it fall.
        yield return Wait.Until(static () => Location.Instance?.PlayerCharacter is { SceneObject.IsActive: true } && HomeRoomSet.Instance?.CurrentRoom is not { Targets.Count: 0 });
        OfferResource.Create(chest, chest.Place);
    }
}
