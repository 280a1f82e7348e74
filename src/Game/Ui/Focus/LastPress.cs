namespace Tidemark.Game;

/// <summary>Remembers the button that Space has pressed last in play. If the player presses again, he means the same button, and not an offer that has just come up.</summary>
internal sealed class LastPress
{
    private const float Echo = 3;                       // seconds in which the next press still means the same button

    private Component? _button;
    private double _time = double.NegativeInfinity;

    public static LastPress Current => World.Current.State<LastPress>();

    public void Note(Component button) => (_button, _time) = (button, World.Current.Clock.Time);

    /// <summary>Whether the next press is not meant for this offer, as the player has pressed another button since the hero stopped here.</summary>
    /// <param name="start">When the offer came up, in seconds of the game; not needed for a place that has long stood there.</param>
    public bool IsBeside(Component offer, double start = double.NegativeInfinity) => _button != offer
        && World.Current.Clock.Time - _time is var age && (age < Echo || start > _time)
        && Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandTime > age;
}
