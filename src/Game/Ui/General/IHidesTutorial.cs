namespace Tidemark.Game;

/// <summary>A dialog about the program, such as the settings. While it is open, the tutorial points at nothing; afterwards the tutorial goes on as before.</summary>
public interface IHidesTutorial;
