namespace Tidemark.Game;

/// <summary>Free room that pushes the widgets behind it to the other end.</summary>
public sealed class ConsoleFlexibleSpace : BaseWidgetView
{
    public static ConsoleFlexibleSpace Create() => InternalResources.CreateFromResource<ConsoleFlexibleSpace>("Controls/ConsoleFlexibleSpace");
}
