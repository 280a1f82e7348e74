namespace Tidemark.Game;

internal static class ConsoleButtonColors
{
    /// <summary>Highlights the main button of a row.</summary>
    public static ConsoleButton Giving(this ConsoleButton button) => button.SetBackgroundColor(InternalResources.Instance.GivingColor);

    /// <summary>Colours a button for what cannot be undone.</summary>
    public static ConsoleButton Dangerous(this ConsoleButton button) => button.SetBackgroundColor(InternalResources.Instance.DangerColor);
}
