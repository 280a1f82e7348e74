namespace Tidemark.Game;

/// <summary>The events after which the save may be uploaded. A visit to a new place never leads to an upload.</summary>
[Flags]
public enum CloudSaveTriggers
{
    None = 0,
    PurchaseIap = 1,
    VisitNewLocation = 2,
    IncreaseIslandLevel = 4,
    IncreaseUserLevel = 8,
    Timer = 16,
}
