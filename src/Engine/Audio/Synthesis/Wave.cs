namespace Tidemark.Engine;

/// <summary>The colour of a voice, from soft to sharp; noise has no pitch that could be sung.</summary>
public enum Wave
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,
}
