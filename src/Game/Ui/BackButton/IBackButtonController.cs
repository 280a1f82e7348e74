namespace Tidemark.Game;

/// <summary>Knows the handlers of the back button; the last one added comes first.</summary>
public interface IBackButtonController
{
    bool IsEnabled { get; set; }

    void Add(IBackButtonHandler handler);
    void Remove(IBackButtonHandler handler);

    /// <summary>Gives a press to the newest handler, which may pass it on. False if the press may still leave the game.</summary>
    bool PropagateBackButtonPressed();
}
