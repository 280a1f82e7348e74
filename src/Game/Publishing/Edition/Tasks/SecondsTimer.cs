namespace Tidemark.Game.Edition;

public sealed class SecondsTimer(float seconds, int loops, bool unscale, Action action) : LoopTimer(loops, action)
{
    public float seconds { get; } = seconds;
    public float secondsPassed { get; private set; }

    /// <summary>Whether the timer goes on while the game is paused.</summary>
    public bool unscale { get; } = unscale;

    protected override bool Advance(float scaled, float unscaled)
    {
        secondsPassed += unscale ? unscaled : scaled;
        if (secondsPassed < seconds)
            return false;
        secondsPassed = 0;
        return true;
    }
}
