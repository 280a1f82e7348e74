namespace Tidemark.Game;

/// <summary>Fades things over the island and on the HUD in and out.</summary>
public static class Fading
{
    private const float Speed = 5;                          // full fades a second: each one takes a fifth of a second

    /// <summary>How much of a thing is seen in the next tick, from 0 to 1.</summary>
    /// <param name="share">How much is seen now.</param>
    /// <param name="pace">How many times faster than usual the thing comes or goes.</param>
    public static float Next(float share, bool isSeen, float pace = 1) => Numbers.MoveTowards(share, isSeen ? 1 : 0, pace * Speed * Clock.Step);
}
