namespace Tidemark.Game;

/// <summary>The button that a key has pressed last in play. A player who presses again means the same button, and no offer that has come up meanwhile.</summary>
internal sealed class LastPress
{
    private const float Echo = 3;                       // seconds in which the next press still means the same button

    private Component? _button;
    private double _time = double.NegativeInfinity;

    public static LastPress Current => World.Current.State<LastPress>();

    public void Note(Component button) => (_button, _time) = (button, World.Current.Clock.Time);

    /// <summary>
    /// Whether a key has pressed another button than the offer since the hero came to where he stands. An offer that stood there before is
    /// held back only for a moment.
    /// </summary>
    /// <param name="start">When the offer came up.</param>
    public bool IsBeside(Component offer, double start) => _button != offer
        && World.Current.Clock.Time - _time is var age && (age < Echo || start > _time)
        && Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandTime > age;
}
