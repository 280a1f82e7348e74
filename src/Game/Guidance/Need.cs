namespace Tidemark.Game;

/// <summary>What the player needs one kind of goods for just now, as <see cref="Needs"/> has counted it.</summary>
public readonly record struct Need
{
    /// <summary>Whether the task names these goods, even if the player has enough. They come faster then, so that he does not wait for long.</summary>
    public bool IsAskedFor { get; init; }

    /// <summary>What the player still has to pay at the site of his task and at the bridge before it. Goods that he only has to gather do not count: he may give them away.</summary>
    public int Price { get; init; }

    /// <summary>The part of <see cref="Price"/> that the bridge takes.</summary>
    public int ForBridge { get; init; }

    /// <summary>How many pieces must not be taken by mistake, as they are for the task, the bridge before it, or the next task if they take long to make.</summary>
    public int Kept { get; init; }

    /// <summary>How many pieces the player still has to get for his task. Those for the bridge before it do not count.</summary>
    public int Lacking { get; init; }

    /// <summary>How many pieces the hero fetches: what he lacks, and what a mill wants besides, if both fit in. If he brought none for the mill, it would take those for the site.</summary>
    public int ToFetch { get; init; }

    /// <summary>How many pieces go into goods that the player lacks and that are made here. Unlimited where a factory cannot tell.</summary>
    public int ForMaking { get; init; }

    /// <summary>How many more pieces the player could use than he has, for his task and for what is made for it. Those for the bridge do not count.</summary>
    public int Wanted { get; init; }

    /// <summary>How many pieces the player still has to sell for his task.</summary>
    public int ToSell { get; init; }

    /// <summary>
    /// How many pieces the next task wants, while the reward of the finished one still waits on the card. The player cannot know that yet, so nothing
    /// may take these goods from him.
    /// </summary>
    public int Unannounced { get; init; }

    /// <summary>How many pieces the player gives to no other site by mistake: those for his task, those from which mills make what he lacks, and those that he shall sell.</summary>
    public int Reserved => Math.Max(ToSell, Math.Max(Kept, ForMaking));

    public bool IsUseful => ToFetch > 0 || Wanted > 0;
}
