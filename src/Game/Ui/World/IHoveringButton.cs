namespace Tidemark.Game;

/// <summary>A button that hovers over a place of the level until its owner takes it away.</summary>
public interface IHoveringButton
{
    /// <summary>Whether the button is shown, and not waiting for a better moment.</summary>
    bool IsSeen { get; }

    /// <summary>Whether the player means this one of several buttons, as he stands nearest to its place.</summary>
    bool IsNearest { get; }

    /// <summary>Lets the button shrink, and then go back to its pool.</summary>
    void HideAndDestroy();
}
