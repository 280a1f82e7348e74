namespace Tidemark.Game;

/// <summary>
/// A screen that comes up by itself and offers a clip. Its frame comes a moment later: a key that was still meant for the game shall
/// neither start the clip nor refuse what is offered.
/// </summary>
public interface IUnaskedScreen;
