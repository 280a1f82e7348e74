namespace Tidemark.Game;

internal static class ConsoleButtonColors
{
    /// <summary>For what one wants most: it gives something.</summary>
    public static ConsoleButton Giving(this ConsoleButton button) => button.SetBackgroundColor(InternalResources.Instance.GivingColor);

    /// <summary>For what cannot be undone.</summary>
    public static ConsoleButton Dangerous(this ConsoleButton button) => button.SetBackgroundColor(InternalResources.Instance.DangerColor);
}
