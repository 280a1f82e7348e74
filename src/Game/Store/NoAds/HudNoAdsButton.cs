namespace Tidemark.Game;

/// <summary>The HUD button that offers a game without adverts.</summary>
public sealed class HudNoAdsButton : Component
{
    [Authored(IsMain = true)] private LoomButton _noAdsButton = null!;

    public void ShowStoreNoAdsPackScreen()
    {
        if (!UIScreenLayout.IsOpen<StoreNoAdsPackScreen>())
            StoreNoAdsPackScreen.Show(new StoreNoAdsPackScreen.Parameters(), _ => GetComponent<NoAdsButtonController>()?.UpdateView());
    }

    protected override void OnCreated() => _noAdsButton.OnClick += ShowStoreNoAdsPackScreen;
}
