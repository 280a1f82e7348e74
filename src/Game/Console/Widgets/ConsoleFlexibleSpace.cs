namespace Tidemark.Game;

/// <summary>Free room that pushes the widgets after it to the far end of the row.</summary>
public sealed class ConsoleFlexibleSpace : BaseWidgetView
{
    public static ConsoleFlexibleSpace Create() => InternalResources.CreateFromResource<ConsoleFlexibleSpace>("Controls/ConsoleFlexibleSpace");
}
