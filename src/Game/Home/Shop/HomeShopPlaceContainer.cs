using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What stands on a pedestal of the home shop, and since when. The period is that of the settings.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HomeShopPlaceContainer
{
    [JsonProperty] private DateTime _presentationTime;

    /// <summary>Empty while nothing is shown.</summary>
    [JsonProperty("_product")] public string Product { get; set; } = "";

    public bool HasProduct => !string.IsNullOrEmpty(Product);

    /// <summary>Seconds left of the period.</summary>
    public float GetTimeout(float period) => Cooldown.GetTimeLeft(_presentationTime, period);

    public bool IsTimeToUpdatePresentation(float period) => GetTimeout(period) <= 0;

    public void UpdatePresentationTime() => _presentationTime = World.Current.Clock.UtcNow;

    /// <summary>Ends the period at once.</summary>
    public void ResetPresentationTime() => _presentationTime = default;
}
