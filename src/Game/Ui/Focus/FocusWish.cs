namespace Tidemark.Game;

/// <summary>What a key asks for, besides a direction.</summary>
internal enum FocusWish
{
    None,

    /// <summary>Tab.</summary>
    Next,

    /// <summary>Space.</summary>
    Press,

    /// <summary>Backspace. Escape goes another way, to the <see cref="IBackButtonHandler"/> in front.</summary>
    Back,
}
