namespace Tidemark.Engine;

/// <summary>One tone of a sound. Its curves run over seconds.</summary>
public sealed class Tone
{
    [field: Authored] public Wave Wave { get; private set; }

    /// <summary>Hertz; for noise how many new values there are in a second.</summary>
    [field: Authored] public Curve Pitch { get; private set; } = new((0, 440, 0));

    /// <summary>The tone ends with the last point of this curve.</summary>
    [field: Authored] public Curve Volume { get; private set; } = new((0, 0.5f, null), (0.2f, 0, null));

    /// <summary>Seconds until the tone begins.</summary>
    [field: Authored] public float Start { get; private set; }

    /// <summary>Hertz: lower frequencies are filtered out.</summary>
    [field: Authored] public Curve? Above { get; private set; }

    /// <summary>Hertz: higher frequencies are filtered out.</summary>
    [field: Authored] public Curve? Below { get; private set; }

    public float Length => Volume.Duration;
}
