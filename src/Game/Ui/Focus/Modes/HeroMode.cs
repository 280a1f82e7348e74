namespace Tidemark.Game;

/// <summary>The hero walks; the arrows reach him through the HUD's stick. This mode lasts as long as the frame, so that it still knows after a page what was pressed before.</summary>
internal sealed class HeroMode() : FocusMode(front: null)
{
    private const float Echo = 3;                       // seconds in which another press still means the same thing

    private Component? _pressed;
    private double _pressTime = double.NegativeInfinity;

    /// <inheritdoc cref="FocusFrame.IsWavingOn"/>
    public bool IsWavingOn { get; set; }

    /// <inheritdoc cref="FocusFrame.HasPressedBeside"/>
    public bool HasPressedBeside(Component offer, double start) => _pressed != offer
        && World.Clock.Time - _pressTime is var age && (age < Echo || start > _pressTime)
        && Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandTime > age;

    protected override FocusMode? Press()
    {
        if (Focus.Press(FocusRole.Main))
            (_pressed, _pressTime) = (Focus.Widget, World.Clock.Time);
        else
            IsWavingOn = true;
        return this;
    }

    protected override FocusMode? Next() => new AroundMode();
}
