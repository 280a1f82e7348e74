namespace Tidemark.Game;

// What happens when the price is paid.
public abstract partial class LimitedResourceReceiverBase
{
    private const float SmallCellWidth = 7;                 // metres

    /// <summary>How much experience the player gets for paying off the site.</summary>
    public int Experience
    {
        get
        {
            var settings = GameSettings.Instance;
            if (settings.GetXPForProduct(_productId) is var xp and not 0)
                return xp;
            if (_productId.Contains(ResourceStorage.CellMask, StringComparison.Ordinal))
                return GetComponent<BoxCollider>() is not { } land ? 0 : land.Bounds.Size.X <= SmallCellWidth ? settings.SmallCellXP : settings.BigCellXP;
            return _productId.Contains(ResourceStorage.MonumentMask, StringComparison.Ordinal) ? settings.MonumentXP : 0;
        }
    }

    /// <summary>Notes that the present price is paid, so that nobody pays it again.</summary>
    protected abstract void Settle();

    private void Purchase()
    {
        Settle();
        var xp = Experience;
        if (IsLockedByTutorial)
            Save.TutorialXP += xp;
        else
            Save.XP += xp;

        if (!IsLand)
            FeedbacksLibrary.Instance?.BuildBuilding.Play();
        // The names of these two adverts look swapped, but the publisher knows them this way round.
        AdsService.ShowInterstitial(IsLand ? "ad_interstitial_build_building" : "ad_interstitial_buy_land", () => Full?.Invoke());
        if (!IsLand)
            AnalyticsHelper.Build(Id, _productId);
    }
}
