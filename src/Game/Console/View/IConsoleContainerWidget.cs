namespace Tidemark.Game;

/// <summary>Holds widgets in the order in which they came. None ever leaves.</summary>
public interface IConsoleContainerWidget : IConsoleInteractableWidget
{
    IReadOnlyList<IConsoleWidget> Widgets { get; }

    void AddWidget(IConsoleWidget widget);
}
