namespace Tidemark.Game;

/// <summary>Leads from the HUD to a game without adverts.</summary>
public sealed class HudNoAdsButton : Component
{
    [Authored(IsMain = true)] private LoomButton _noAdsButton = null!;

    /// <summary>Whoever has watched for it there needs the button no more.</summary>
    public void ShowStoreNoAdsPackScreen()
    {
        if (!UIScreenLayout.IsOpen<StoreNoAdsPackScreen>())
            StoreNoAdsPackScreen.Show(new StoreNoAdsPackScreen.Parameters(), _ => GetComponent<NoAdsButtonController>()?.UpdateView());
    }

    protected override void OnCreated() => _noAdsButton.OnClick += ShowStoreNoAdsPackScreen;
}
