namespace Tidemark.Game;

/// <summary>The events after which the save may be uploaded.</summary>
[Flags]
public enum CloudSaveTriggers
{
    None = 0,
    PurchaseIap = 1,
    VisitNewLocation = 2,           // never starts an upload
    IncreaseIslandLevel = 4,
    IncreaseUserLevel = 8,
    Timer = 16,
}
