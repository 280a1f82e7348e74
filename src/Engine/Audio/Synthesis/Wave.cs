namespace Tidemark.Engine;

/// <summary>The waveform of a tone.</summary>
public enum Wave
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,
}
