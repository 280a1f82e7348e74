namespace Tidemark.Game;

/// <summary>What the player needs one kind of goods for just now, as <see cref="Needs"/> has counted it.</summary>
public readonly record struct Need
{
    /// <summary>His task names it, whether he has enough or not. Then it does not keep him waiting for long.</summary>
    public bool IsAskedFor { get; init; }

    /// <summary>What he still pays with where the road leads now: at the site of his task, and at the bridge before that. What he only gathers he may give away.</summary>
    public int Price { get; init; }

    /// <summary>The bridge's part of it.</summary>
    public int ForBridge { get; init; }

    /// <summary>Nobody takes so much of it by mistake: his task wants it, or the bridge before that, or the next task if it takes its time to be made.</summary>
    public int Kept { get; init; }

    /// <summary>What he still has to get.</summary>
    public int Lacking { get; init; }

    /// <summary>What he fetches: the same, and what a mill wants on top of that if all of it fits in. Else the mill would take what he has just fetched.</summary>
    public int ToFetch { get; init; }

    /// <summary>What goes into goods that he lacks and that are made here. Without end where nobody can say.</summary>
    public int ForMaking { get; init; }

    /// <summary>How much more than he has he could use.</summary>
    public int Wanted { get; init; }

    /// <summary>What he still has to sell for his task.</summary>
    public int ToSell { get; init; }

    /// <summary>What the next task wants while the reward of the last one waits on its card. He cannot know that yet, so nobody takes it from him.</summary>
    public int Unannounced { get; init; }

    /// <summary>What he gives to no other site by mistake: that, what goes into his goods, and what he shall sell.</summary>
    public int Reserved => Math.Max(ToSell, Math.Max(Kept, ForMaking));

    public bool IsUseful => ToFetch > 0 || Wanted > 0;
}
