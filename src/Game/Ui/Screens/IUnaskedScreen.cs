namespace Tidemark.Game;

/// <summary>
/// A screen that comes up by itself and offers a video clip, or the clip itself. The frame that shows which button Space presses comes
/// only after the player has had time to look: a key that was still meant for what was there before must neither start nor leave the
/// clip, nor refuse the offer. Where the offer takes a ticket, the first press only brings the frame. Where the screen can only be
/// closed, the frame waits until the player uses the arrows or Tab.
/// </summary>
public interface IUnaskedScreen;
