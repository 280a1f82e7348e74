namespace Tidemark.Game;

/// <summary>
/// Remembers which button Space or a gamepad has pressed last while the hero was free to walk. A player who presses again means the same
/// button, and would take an offer by mistake if its button had come up meanwhile.
/// </summary>
internal sealed class LastPress
{
    private const float Echo = 3;                       // seconds in which the next press still means the same button

    private Component? _button;
    private double _time = double.NegativeInfinity;

    public static LastPress Current => World.Current.State<LastPress>();

    public void Note(Component button) => (_button, _time) = (button, World.Current.Clock.Time);

    /// <summary>
    /// Whether the next press is not meant for the button of this offer: the player has pressed another button since the hero stopped here.
    /// If the offer came up after that press, it waits until the hero walks on; an older offer waits only some seconds.
    /// </summary>
    /// <param name="start">When the offer came up, in seconds of the game.</param>
    public bool IsBeside(Component offer, double start) => _button != offer
        && World.Current.Clock.Time - _time is var age && (age < Echo || start > _time)
        && Location.Instance?.PlayerCharacter is { } hero && hero.ResourceCollector.StandTime > age;
}
