namespace Tidemark.Game;

/// <summary>Pushes what follows to the other end.</summary>
public sealed class ConsoleFlexibleSpace : BaseWidgetView
{
    public static ConsoleFlexibleSpace Create() => InternalResources.CreateFromResource<ConsoleFlexibleSpace>("Controls/ConsoleFlexibleSpace");
}
