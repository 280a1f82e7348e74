namespace Tidemark.Game.Edition;

/// <summary>Counts taps that follow each other closely.</summary>
internal sealed class QuickTaps
{
    private double _lastTap = double.NegativeInfinity;
    private int _tapCount;

    /// <param name="required">Taps in a row.</param>
    /// <param name="resetTime">Real seconds after which a new row begins.</param>
    /// <returns>Whether the row is complete.</returns>
    public bool Count(int required, float resetTime)
    {
        var now = World.Current.Clock.UnscaledTime;
        _tapCount = now - _lastTap > resetTime ? 1 : _tapCount + 1;
        _lastTap = now;
        if (_tapCount < required)
            return false;
        _tapCount = 0;
        return true;
    }
}
