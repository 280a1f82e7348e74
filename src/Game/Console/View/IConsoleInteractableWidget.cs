namespace Tidemark.Game;

/// <summary>A widget that can be held back.</summary>
public interface IConsoleInteractableWidget : IConsoleWidget
{
    bool Interactable { get; set; }
}
