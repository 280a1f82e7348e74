namespace Tidemark.Game;

/// <summary>The controller that the input service uses unless it is given another one.</summary>
public sealed class InputSystemBackButtonController : BackButtonController;
