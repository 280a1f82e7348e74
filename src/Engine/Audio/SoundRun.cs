namespace Tidemark.Engine;

/// <summary>Spaces out the playings of one sound at one source, and may let their pitch climb.</summary>
internal sealed class SoundRun(SoundRecipe sound)
{
    /// <summary>If more seconds pass between the starts of two playings, the <see cref="SoundRecipe.Climb"/> begins again. The hero strikes faster than that, so the goods from several blows make one tune.</summary>
    private const float Rest = 0.75f;

    /// <summary>Seconds of tolerance for rounding.</summary>
    private const double Slack = 0.001;

    private double _lastStart = double.NegativeInfinity;
    private int _count;

    /// <summary>Whether the sound may be played again, and when.</summary>
    /// <param name="now">The present <see cref="Clock.UnscaledTime"/>.</param>
    /// <param name="delay">Seconds that the playing has to wait.</param>
    /// <param name="pitch">A factor for the playing's pitch.</param>
    public bool TryAdd(double now, out float delay, out float pitch)
    {
        var wait = _lastStart + sound.Gap - now;
        (delay, pitch) = (wait > Slack ? (float)wait : 0, 1);
        if (delay > sound.Gap * sound.Queue + Slack)
            return false;
        _count = now - _lastStart > Rest ? 0 : _count + 1;
        _lastStart = now + delay;
        if (sound.Climb.Count > 0)
            pitch = MathF.Pow(2, sound.Climb[_count % sound.Climb.Count] / 12f);
        return true;
    }
}
