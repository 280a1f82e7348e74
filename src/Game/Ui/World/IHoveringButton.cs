namespace Tidemark.Game;

/// <summary>A button that hovers over a place of the level until its owner takes it away.</summary>
public interface IHoveringButton
{
    /// <summary>False while the button is hidden, for example because the player looks at something more important.</summary>
    bool IsSeen { get; }

    /// <summary>Whether this is the button nearest to the hero, which the player most likely means.</summary>
    bool IsNearest { get; }

    /// <summary>Lets the button shrink away.</summary>
    void HideAndDestroy();
}
