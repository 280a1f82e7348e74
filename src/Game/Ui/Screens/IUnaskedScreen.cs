namespace Tidemark.Game;

/// <summary>A screen that comes up by itself and offers a clip, or the clip itself. Space presses nothing on it until the player has had time to look.</summary>
public interface IUnaskedScreen;
