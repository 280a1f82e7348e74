namespace Tidemark.Game;

/// <summary>How much the player needs of one kind of goods, and what for. <see cref="Needs"/> counts it.</summary>
public readonly record struct Need
{
    /// <summary>Whether the task asks for these goods, even if the player has enough.</summary>
    public bool IsAskedFor { get; init; }

    /// <summary>How many pieces the player still has to pay for his task and for the bridge on the way.</summary>
    public int Price { get; init; }

    /// <summary>The part of <see cref="Price"/> that the bridge takes.</summary>
    public int ForBridge { get; init; }

    /// <summary>How many pieces the player keeps for his task, the bridge on the way, or the next task.</summary>
    public int Kept { get; init; }

    /// <summary>How many pieces the player still has to get for his task. The bridge does not count.</summary>
    public int Lacking { get; init; }

    /// <summary>How many pieces the hero fetches for his task: those that he lacks, and perhaps some for a mill.</summary>
    public int ToFetch { get; init; }

    /// <summary>How many pieces a factory on this island can still use to make what the player lacks. Of several factories the one with the highest number counts.</summary>
    public int ForMaking { get; init; }

    /// <summary>How many more pieces the player could use, for his task or for goods that are made here.</summary>
    public int Wanted { get; init; }

    /// <summary>How many pieces the player still has to sell for his task.</summary>
    public int ToSell { get; init; }

    /// <summary>How many pieces the next task will need. This is above 0 only between two tasks, while the player does not know the next one yet.</summary>
    public int Unannounced { get; init; }

    /// <summary>How many pieces the player should save for his tasks.</summary>
    public int Reserved => Math.Max(ToSell, Math.Max(Kept, ForMaking));

    public bool IsUseful => ToFetch > 0 || Wanted > 0;
}
