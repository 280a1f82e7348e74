namespace Tidemark.Game;

/// <summary>
/// A screen that comes up by itself and offers a clip, or the clip. Its frame comes a moment later, sooner to who presses nothing: a key
/// that was still meant for what was there before shall neither start nor leave the clip, nor refuse what is offered. Where a ticket
/// is asked for, the first press only brings the frame, and where there is only a way out, it does not come until the player reaches
/// for the arrows or Tab.
/// </summary>
public interface IUnaskedScreen;
