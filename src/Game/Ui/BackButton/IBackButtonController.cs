namespace Tidemark.Game;

/// <summary>Knows who wants to hear of the back button; the last one added comes first.</summary>
public interface IBackButtonController
{
    bool IsEnabled { get; set; }

    void Add(IBackButtonHandler handler);
    void Remove(IBackButtonHandler handler);
}
