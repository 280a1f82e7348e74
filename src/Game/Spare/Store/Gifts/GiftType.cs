namespace Tidemark.Game;

/// <summary>The gifts whose progress is shown.</summary>
public enum GiftType
{
    TempGift1 = 0,
    TempGift2 = 1,
}
