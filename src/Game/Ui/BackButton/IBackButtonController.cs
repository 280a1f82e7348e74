namespace Tidemark.Game;

/// <summary>Knows who wants to hear of the back button; the last one added comes first.</summary>
public interface IBackButtonController
{
    bool IsEnabled { get; set; }

    void Add(IBackButtonHandler handler);
    void Remove(IBackButtonHandler handler);

    /// <summary>Brings a press to the newest handler, and to the next one only where that passes it on. False when nobody has kept it. While this is off it keeps each itself, and so it does with one for what has just gone.</summary>
    bool PropagateBackButtonPressed();
}
