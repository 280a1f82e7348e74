namespace Tidemark.Game;

/// <summary>The offer that stands before an advert.</summary>
public sealed class NoAdsScreenSettings
{
    [field: Authored] public bool Enabled { get; private set; }
    [field: Authored] public float Duration { get; private set; } = 3;                 // seconds

    /// <summary>How often it may be shown; below 0 always.</summary>
    [field: Authored] public int ImpressionsLimit { get; private set; } = -1;

    [field: Authored] public bool ShowNoAds { get; private set; } = true;
}
