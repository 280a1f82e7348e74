namespace Tidemark.Desktop.Rendering;

/// <summary>Keeps the game smooth: pictures that take too long become simpler, and better again when there is time.</summary>
internal sealed class QualityPilot(int first)
{
    private const int MostPictures = 30;            // pictures that are judged together; fewer when they take long
    private const int FewestPictures = 6;
    private const double LongestRound = 600;        // milliseconds
    private const double TooLong = 26;              // milliseconds: fewer than 40 pictures a second
    private const double Comfortable = 15;          // milliseconds that a picture of the next better step may take
    private const int FirstPatience = 10;           // comfortable rounds in a row before a better step is tried
    private const int MostPatience = 640;

    private readonly double[] _times = new double[MostPictures];

    /// <summary>For each step, how long a picture takes at the next better step, divided by how long it takes at this one. At first this is a guess.</summary>
    private readonly double[] _ratios = [.. PictureQuality.Steps.Select(_ => 2.0)];

    private int _count;
    private double _sum;
    private int _goodRounds;
    private int _patience = FirstPatience;
    private double? _beforeDown;
    private bool _wentUp;

    public int Step { get; private set; } = first;

    /// <param name="milliseconds">How long a recent picture took, see <see cref="PictureClock"/>.</param>
    public void Watch(double milliseconds)
    {
        _times[_count++] = milliseconds;
        _sum += milliseconds;
        if (_count < (_sum > LongestRound ? FewestPictures : MostPictures))
            return;
        Array.Sort(_times, 0, _count);
        // The median counts: a single hitch tells nothing about the machine.
        var usual = _times[_count / 2];
        (_count, _sum) = (0, 0);
        if (_beforeDown is { } before)
            _ratios[Step] = Math.Clamp(before / usual, 1.1, 4);
        _beforeDown = null;

        if (usual > TooLong && Step < PictureQuality.Steps.Count - 1)
        {
            if (_wentUp)
                _patience = Math.Min(_patience * 4, MostPatience);
            (_wentUp, _goodRounds, _beforeDown) = (false, 0, usual);
            Step++;
        }
        else if (usual * _ratios[Step] > Comfortable)
        {
            _goodRounds = 0;
        }
        else if (++_goodRounds >= _patience && Step > 0)
        {
            (_wentUp, _goodRounds) = (true, 0);
            Step--;
        }
    }
}
