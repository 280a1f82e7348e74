namespace Tidemark.Game;

/// <summary>Marks the button that leads back, mostly out of a screen, so that Backspace and the gamepad find it.</summary>
public sealed class BackTap : Component, IFocusHint
{
    public FocusRole Role => FocusRole.Back;
}
