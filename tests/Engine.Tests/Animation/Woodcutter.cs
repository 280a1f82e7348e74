namespace Tidemark.Engine.Tests.Animation;

/// <summary>Counts the events of its animation clips.</summary>
public sealed class Woodcutter : Component
{
    public int Steps { get; private set; }
    public int Hits { get; private set; }

    public void Step() => Steps++;
    public void Hit() => Hits++;
}
