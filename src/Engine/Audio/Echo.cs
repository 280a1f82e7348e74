using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>Repeats each sound again and again: first as loud as it was, then softer each time.</summary>
/// <param name="delay">Samples from one echo to the next.</param>
/// <param name="feedback">The loudness of each echo, as a share of the one before.</param>
internal sealed class Echo(int delay, float feedback)
{
    private readonly float[] _line = new float[delay];
    private int _at;

    /// <summary>Takes in the next samples, and adds the echoes of earlier ones to <paramref name="answer"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Answer(ReadOnlySpan<float> sound, Span<float> answer)
    {
        for (var i = 0; i < sound.Length; _at %= _line.Length)
        {
            var step = Vector<float>.Count;
            for (; i + step <= sound.Length && _at + step <= _line.Length; i += step, _at += step)
            {
                var back = new Vector<float>(_line, _at);
                (new Vector<float>(answer[i..]) + back).CopyTo(answer[i..]);
                (new Vector<float>(sound[i..]) + back * feedback).CopyTo(_line, _at);
            }
            for (; i < sound.Length && _at < _line.Length; i++, _at++)
            {
                answer[i] += _line[_at];
                _line[_at] = sound[i] + _line[_at] * feedback;
            }
        }
    }
}
