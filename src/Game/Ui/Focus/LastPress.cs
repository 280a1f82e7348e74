namespace Tidemark.Game;

/// <summary>Remembers which button Space pressed last while the keys led the hero. If the player presses Space again, he means the same button, and not an offer that has just come up.</summary>
internal sealed class LastPress
{
    private const float Echo = 3;                       // seconds in which the next press still means the same button

    private Component? _button;
    private double _time = double.NegativeInfinity;

    public static LastPress Current => World.Current.State<LastPress>();

    public void Note(Component button) => (_button, _time) = (button, World.Current.Clock.Time);

    /// <summary>Whether the next press of Space still means the last button, and not this offer. That ends when the hero walks, or after a few seconds if the offer was there all the time.</summary>
    /// <param name="start">The time on the game's clock when the offer came up. By default it was always there.</param>
    public bool IsBeside(Component offer, double start = double.NegativeInfinity) => _button != offer
        && World.Current.Clock.Time - _time is var age && (age < Echo || start > _time)
        && Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandTime > age;
}
