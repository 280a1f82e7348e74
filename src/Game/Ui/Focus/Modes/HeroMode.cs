namespace Tidemark.Game;

/// <summary>The keys lead the hero. The <see cref="Joystick"/> reads the arrows itself, so this mode only answers Space and Tab.</summary>
internal sealed class HeroMode() : FocusMode(front: null)
{
    /// <inheritdoc cref="FocusFrame.IsWavingOn"/>
    public bool IsWavingOn { get; set; }

    public override Component? Named => Focus.Find(FocusRole.Main);
    public override Component? News => Focus.FindNews();

    protected override FocusMode? Press()
    {
        if (Focus.Press(FocusRole.Main))
            LastPress.Current.Note(Focus.Widget!);
        else
            IsWavingOn = true;
        return this;
    }

    protected override FocusMode? Next() => new AroundMode();
}
