namespace Tidemark.Game;

/// <summary>Something that the back button closes or leaves.</summary>
public interface IBackButtonHandler
{
    void OnBackButtonPressed(IBackButtonPressedEventArgs args);
}
