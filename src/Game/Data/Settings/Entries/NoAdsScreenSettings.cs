namespace Tidemark.Game;

/// <summary>The offer to end all adverts, which is shown before an advert.</summary>
public sealed class NoAdsScreenSettings
{
    [field: Authored] public bool Enabled { get; private set; }
    [field: Authored] public float Duration { get; private set; } = 3;                 // seconds

    /// <summary>How many times the offer may be shown in all; below 0 without a limit.</summary>
    [field: Authored] public int ImpressionsLimit { get; private set; } = -1;

    [field: Authored] public bool ShowNoAds { get; private set; } = true;
}
