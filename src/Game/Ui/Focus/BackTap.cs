namespace Tidemark.Game;

/// <summary>Marks the button that leads back, so that Backspace finds it.</summary>
public sealed class BackTap : Component, IFocusHint
{
    public FocusRole Role => FocusRole.Back;
}
