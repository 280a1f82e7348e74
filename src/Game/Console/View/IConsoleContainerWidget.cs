namespace Tidemark.Game;

/// <summary>A widget that contains others.</summary>
public interface IConsoleContainerWidget : IConsoleInteractableWidget
{
    IReadOnlyList<IConsoleWidget> Widgets { get; }

    void AddWidget(IConsoleWidget widget);
}
