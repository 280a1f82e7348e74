namespace Tidemark.Game;

/// <summary>A screen as the stack of open screens sees it.</summary>
public interface IUIScreen
{
    /// <summary>The screen with the higher order is in front.</summary>
    int Order { get; set; }

    float PlaneDistance { get; set; }

    /// <summary>Whether the screen is on its way out.</summary>
    bool IsClosing { get; }
}
