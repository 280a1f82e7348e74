namespace Tidemark.Game;

/// <summary>How a request for an advert ended.</summary>
public enum AdsImpressionResultCode
{
    None = 0,
    Ok = 1,
    Failed = 2,
    Aborted = 3,
    NotSupported = 4,
    AdsNotAvailable = 5,
    ConcurentOperationDenied = 6,
}
