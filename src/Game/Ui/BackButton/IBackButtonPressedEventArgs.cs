namespace Tidemark.Game;

/// <summary>One press of the back button, handed from handler to handler.</summary>
public interface IBackButtonPressedEventArgs
{
    BackButtonPressedEventResult Result { get; set; }
}
