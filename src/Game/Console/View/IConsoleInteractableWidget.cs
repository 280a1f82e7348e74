namespace Tidemark.Game;

/// <summary>A widget that can be disabled.</summary>
public interface IConsoleInteractableWidget : IConsoleWidget
{
    bool Interactable { get; set; }
}
