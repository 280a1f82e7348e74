namespace Tidemark.Game;

/// <summary>An offer that comes up by itself, or a clip. Space presses nothing on it until the player has had time to look.</summary>
public interface IUnaskedScreen;
