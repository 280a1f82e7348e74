using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What a stand of the home shop shows, and since when.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HomeShopPlaceContainer
{
    [JsonProperty] private DateTime _presentationTime;

    /// <summary>Empty while nothing is shown.</summary>
    [JsonProperty("_product")] public string Product { get; set; } = "";

    public bool HasProduct => !string.IsNullOrEmpty(Product);

    /// <summary>Seconds left of the period for which a piece is shown, or the stand stays empty.</summary>
    public float Timeout => Cooldown.GetTimeLeft(_presentationTime, GameSettings.Instance.HomeShopPresentationTime);

    /// <summary><see cref="Timeout"/> as a time span.</summary>
    public TimeSpan TimeoutSpan => TimeSpan.FromSeconds(Timeout);

    public bool IsTimeToUpdatePresentation => Timeout <= 0;

    public void UpdatePresentationTime() => _presentationTime = World.Current.Clock.UtcNow;

    /// <summary>Ends the period at once.</summary>
    public void ResetPresentationTime() => _presentationTime = default;
}
