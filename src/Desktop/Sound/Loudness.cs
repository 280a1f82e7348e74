namespace Tidemark.Desktop.Sound;

/// <summary>How loud something is to the ear, as broadcasters measure it (ITU-R BS.1770), at its loudest moment.</summary>
internal static class Loudness
{
    /// <summary>Seconds. The ear adds up the strength of a sound over this time.</summary>
    private const float Moment = 0.4f;

    /// <summary>Decibels, with 0 for full scale (LUFS).</summary>
    public static float Measure(ReadOnlySpan<float> samples)
    {
        // The head makes high tones stronger, and the ear hardly hears deep ones.
        var head = new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
        var ear = new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621);
        var squares = new double[samples.Length];
        for (var i = 0; i < samples.Length; i++)
            squares[i] = Math.Pow(ear.Next(head.Next(samples[i])), 2);
        var window = (int)(Moment * VoiceMixer.Rate);
        double sum = 0, most = 1e-12;
        for (var i = 0; i < squares.Length; i++)
        {
            sum += squares[i] - (i >= window ? squares[i - window] : 0);
            most = Math.Max(most, sum / window);
        }
        return (float)(-0.691 + 10 * Math.Log10(most));
    }

    private struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private double _x1, _x2, _y1, _y2;

        public double Next(double x)
        {
            var y = b0 * x + b1 * _x1 + b2 * _x2 - a1 * _y1 - a2 * _y2;
            (_x2, _x1, _y2, _y1) = (_x1, x, _y1, y);
            return y;
        }
    }
}
