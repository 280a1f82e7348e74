namespace Tidemark.Game;

/// <summary>What the input service uses unless it is given another one.</summary>
public sealed class InputSystemBackButtonController : BackButtonController;
