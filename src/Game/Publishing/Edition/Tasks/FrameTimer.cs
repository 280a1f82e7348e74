namespace Tidemark.Game.Edition;

public sealed class FrameTimer(int frames, int loops, Action action) : LoopTimer(loops, action)
{
    public int frames { get; } = frames;
    public int framesPassed { get; private set; }

    protected override bool Advance(float scaled, float unscaled)
    {
        if (++framesPassed < frames)
            return false;
        framesPassed = 0;
        return true;
    }
}
