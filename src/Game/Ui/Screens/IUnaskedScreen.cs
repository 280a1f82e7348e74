namespace Tidemark.Game;

/// <summary>
/// A screen that comes up by itself and offers a video clip, or the clip itself. The keys get their frame a moment later, sooner if nothing
/// is pressed: a key that was still meant for what was there before must neither start nor leave the clip, nor refuse the offer. Where a
/// ticket is asked for, the first press only brings the frame. Where there is only a way out, the frame does not come until the player
/// reaches for the arrows or Tab.
/// </summary>
public interface IUnaskedScreen;
