using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What a stand of the home shop shows, and when that last changed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HomeShopPlaceContainer
{
    [JsonProperty] private DateTime _presentationTime;

    /// <summary>Empty while nothing is shown.</summary>
    [JsonProperty("_product")] public string Product { get; set; } = "";

    public bool HasProduct => !string.IsNullOrEmpty(Product);

    /// <summary>Seconds until an empty stand gets its next piece.</summary>
    public float Timeout => Cooldown.GetTimeLeft(_presentationTime, GameSettings.Instance.HomeShopPresentationTime);

    public TimeSpan TimeoutSpan => TimeSpan.FromSeconds(Timeout);

    public bool IsTimeToUpdatePresentation => Timeout <= 0;

    public void UpdatePresentationTime() => _presentationTime = World.Current.Clock.UtcNow;

    /// <summary>Lets an empty stand get its next piece at once.</summary>
    public void ResetPresentationTime() => _presentationTime = default;
}
