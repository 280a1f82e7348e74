namespace Tidemark.Desktop.Rendering;

/// <summary>
/// Keeps the game smooth: pictures that take too long become simpler, and better again when there is time. A better step that
/// did not last is tried again much later, so that nothing goes back and forth before the player's eyes.
/// </summary>
/// <param name="first">The step to begin with.</param>
internal sealed class QualityPilot(int first)
{
    private const int Pictures = 30;                // that are looked at together
    private const double TooLong = 26;              // milliseconds: fewer than 40 pictures a second
    private const double Quick = 7;                 // leaves room for a better step on a screen with 60 pictures a second
    private const int FirstPatience = 10;           // times that all must be quick before a better step is tried
    private const int MostPatience = 640;

    private readonly double[] _times = new double[Pictures];
    private int _count;
    private int _quickRounds;
    private int _patience = FirstPatience;
    private bool _wentUp;

    public int Step { get; private set; } = first;

    /// <param name="milliseconds">What the last picture took.</param>
    public void Watch(double milliseconds)
    {
        _times[_count++] = milliseconds;
        if (_count < Pictures)
            return;
        _count = 0;
        Array.Sort(_times);
        // The middle one: a single hitch tells nothing about the machine.
        var usual = _times[Pictures / 2];
        if (usual > TooLong && Step < PictureQuality.Steps.Count - 1)
        {
            _patience = _wentUp ? Math.Min(_patience * 4, MostPatience) : _patience;
            (_wentUp, _quickRounds) = (false, 0);
            Step++;
        }
        else if (usual >= Quick)
        {
            _quickRounds = 0;
        }
        else if (++_quickRounds >= _patience && Step > 0)
        {
            (_wentUp, _quickRounds) = (true, 0);
            Step--;
        }
    }
}
