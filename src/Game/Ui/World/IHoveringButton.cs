namespace Tidemark.Game;

/// <summary>A button that hovers over a place of the level until its owner takes it away.</summary>
public interface IHoveringButton
{
    /// <summary>Whether it is there to be pressed, and not waiting for a better moment.</summary>
    bool IsSeen { get; }

    /// <summary>Of several it is the one that the player means, as he stands nearest to its place.</summary>
    bool IsNearest { get; }

    /// <summary>Shrinks, and then goes back to its pool.</summary>
    void HideAndDestroy();
}
