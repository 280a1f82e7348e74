namespace Tidemark.Game;

/// <summary>
/// When the player has bought something last. A press soon afterwards was meant for the thing that he has got, and not for its next, dearer
/// price, so it leads him nowhere.
/// </summary>
internal sealed class LastPurchase
{
    private const float Reading = 1.5f;                 // seconds after a purchase in which the player reads the next price

    private double _time = double.NegativeInfinity;

    public static LastPurchase Current => World.Current.State<LastPurchase>();

    /// <summary>Whether the player has bought something just now.</summary>
    public bool IsFresh => World.Current.Clock.UnscaledTime < _time + Reading;

    public void Note() => _time = World.Current.Clock.UnscaledTime;
}
