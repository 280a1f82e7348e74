namespace Tidemark.Game;

internal static class ConsoleButtonColors
{
    /// <summary>Colours a button that gives something, as such buttons are used most.</summary>
    public static ConsoleButton Giving(this ConsoleButton button) => button.SetBackgroundColor(InternalResources.Instance.GivingColor);

    /// <summary>Colours a button for what cannot be undone.</summary>
    public static ConsoleButton Dangerous(this ConsoleButton button) => button.SetBackgroundColor(InternalResources.Instance.DangerColor);
}
