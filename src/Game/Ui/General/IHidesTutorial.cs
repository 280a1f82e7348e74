namespace Tidemark.Game;

/// <summary>A dialog beside the game: while it is open, the tutorial points at nothing, and afterwards it goes on as before.</summary>
public interface IHidesTutorial;
