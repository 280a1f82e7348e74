namespace Tidemark.Engine;

/// <summary>Two colliders that touch each other, at least one of them a trigger.</summary>
internal sealed class TriggerPair
{
    public Collider First { get; private set; } = null!;
    public Collider Second { get; private set; } = null!;

    /// <summary>Older pairs have lower numbers.</summary>
    public long Number { get; private set; }

    /// <summary>Whether the two have parted, but nobody was told yet.</summary>
    public bool HasLeft { get; set; }

    /// <summary>Whether one of the two was switched off. No component is then told that they have parted.</summary>
    public bool IsForgotten { get; set; }

    public void Form(Collider first, Collider second, long number)
    {
        (First, Second, Number, HasLeft, IsForgotten) = (first, second, number, false, false);
        first.Pairs.Add(this);
        second.Pairs.Add(this);
    }

    public void Part()
    {
        First.Pairs.Remove(this);
        Second.Pairs.Remove(this);
    }

    /// <summary>Forgets both colliders, or an unused pair would keep their level in memory.</summary>
    public void LetGo() => (First, Second) = (null!, null!);

    public Collider Other(Collider than) => than == First ? Second : First;
}
