namespace Tidemark.Game;

// The way to the hero's wardrobe, his backpack and the map.
public sealed partial class GameSession
{
    private const float Calm = 0.2f;                        // seconds that the hint at the hero's button waits after a celebration, as somebody may begin to speak

    public void ShowHero()
    {
        if (UIScreenLayout.IsOpen<HeroScreen>())
            return;
        var save = GameSaveData.Current;
        // No advert comes before the page on which the player puts on his first equipment.
        if (save.FirstEquippedItemTutorialStep is >= 0 and < GameSaveData.KnowsHowToDress || save.FirstSwordTutorialStep is >= 0 and < GameSaveData.KnowsHowToDress)
            ShowHeroAction();
        else
            AdsService.ShowInterstitial("ad_interstitial_hero_screen_in", ShowHeroAction);
    }

    /// <summary>Opens the hero's wardrobe without an advertisement.</summary>
    public void ShowHeroAction() => HeroScreen.Show(new HeroScreen.Parameters(HidePetAndBag: true), _ => GameSaveData.Current.ClearNewCollectedItems());

    public void ShowMap()
    {
        if (!UIScreenLayout.IsOpen<MapScreen>())
            MapScreen.Show(callback: null, showTransitShadow: true);
    }

    public void ShowInventory()
    {
        if (!UIScreenLayout.IsOpen<InventoryScreen>())
            InventoryScreen.Show();
    }

    // The hint at the button comes even in a fight, as the hero may need his new sword.
    private bool HasFreeEye => Location.Instance is { PlayerCharacter.Health.Value: > 0 }
        && Eye.IsFree(MomentRank.Claim, Attention.Screen | Attention.Show | Attention.Flight);

    /// <summary>Points at the button that leads to the hero's first equipment or sword, once nothing else is shown to the player.</summary>
    private IEnumerator<Wait> PointAtHeroButton(Transform button)
    {
        var save = GameSaveData.Current;
        yield return Wait.Frame;                            // by then the inventory has the hero's new find
        save.ResumeWeaponTutorial();
        if (save.FindItemToPointAt(0) is null)
            yield break;
        ForceHideChestOfferScreen();
        for (var calm = 0f; calm < Calm; calm = HasFreeEye ? calm + World.Clock.DeltaTime : 0)
            yield return Wait.Frame;
        // The player may have found the way himself meanwhile.
        if (save.FindItemToPointAt(0) is null)
            yield break;
        if (save.FirstEquippedItemTutorialStep == 0)
            save.FirstEquippedItemTutorialStep++;
        else
            save.FirstSwordTutorialStep++;
        if (TutorialController.Instance is not { } pointers)
            yield break;
        pointers.Shade.ShowBindedToRectTransform(button, 0);
        pointers.ClickTutorial.ShowBindedToUiObject(button, ClickTutorial.BelowMiddle, 0);
    }
}
