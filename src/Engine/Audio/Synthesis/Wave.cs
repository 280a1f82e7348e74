namespace Tidemark.Engine;

/// <summary>The waveform of a voice, from soft to sharp. Noise has no pitch.</summary>
public enum Wave
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,
}
