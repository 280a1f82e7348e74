namespace Tidemark.Game;

/// <summary>Holds widgets in the order in which they were added. They cannot be removed.</summary>
public interface IConsoleContainerWidget : IConsoleInteractableWidget
{
    IReadOnlyList<IConsoleWidget> Widgets { get; }

    void AddWidget(IConsoleWidget widget);
}
