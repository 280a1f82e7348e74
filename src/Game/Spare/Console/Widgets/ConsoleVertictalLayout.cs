namespace Tidemark.Game;

/// <summary>Widgets below each other.</summary>
public sealed class ConsoleVertictalLayout : HorizontalOrVerticalLayout
{
    public static ConsoleVertictalLayout Create() => InternalResources.CreateFromResource<ConsoleVertictalLayout>("Controls/ConsoleVerticalLayout");
}
