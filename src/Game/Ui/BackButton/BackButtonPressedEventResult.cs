namespace Tidemark.Game;

/// <summary>What a handler did with a press of the back button.</summary>
public enum BackButtonPressedEventResult
{
    None = 0,
    Hold = 1,
    Suppress = 2,
    PassThrough = 3,
}
