namespace Tidemark.Game;

/// <summary>What a key asks for, besides a direction.</summary>
internal enum FocusWish
{
    None,

    /// <summary>Tab; on a gamepad the upper button or Select.</summary>
    Next,

    /// <summary>Space or Enter; on a gamepad the lower button.</summary>
    Press,

    /// <summary>Backspace; on a gamepad the right button. Escape goes to the <see cref="IBackButtonHandler"/> in front instead.</summary>
    Back,
}
