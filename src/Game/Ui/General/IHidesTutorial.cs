namespace Tidemark.Game;

/// <summary>A dialog about the program, such as the settings. The tutorial points at nothing while it is open.</summary>
public interface IHidesTutorial;
