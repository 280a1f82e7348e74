namespace Tidemark.Game;

/// <summary>A button that hovers over a place of the level until its owner takes it away.</summary>
public interface IHoveringButton
{
    /// <summary>Shrinks, and then goes back to its pool.</summary>
    void HideAndDestroy();
}
