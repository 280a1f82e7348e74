namespace Tidemark.Game;

/// <summary>A button that hovers over a place of the level until its owner takes it away.</summary>
public interface IHoveringButton
{
    /// <summary>Whether the button is shown, and not waiting for a better moment.</summary>
    bool IsSeen { get; }

    /// <summary>Whether this is the button nearest to the hero, which the player most likely means.</summary>
    bool IsNearest { get; }

    /// <summary>Lets the button shrink away.</summary>
    void HideAndDestroy();
}
