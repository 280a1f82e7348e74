using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>The reverb of a small room: four echoes side by side, then two short ones that blur them.</summary>
internal sealed class Room(float amount)
{
    private const float Feedback = 0.8f;
    private const float Dullness = 0.75f;
    private const float Smear = 0.5f;

    /// <summary>Samples that are worked out at a time.</summary>
    private const int Block = 2_048;

    private readonly Echo[] _echoes = [new(1_693, Feedback), new(1_913, Feedback), new(2_239, Feedback), new(2_531, Feedback)];
    private readonly Echo[] _smears = [new(607, Smear), new(241, Smear)];
    private float[] _sound = new float[Block], _answer = new float[Block];
    private float _dull;

    public void Answer(Span<float> samples)
    {
        for (var at = 0; at < samples.Length; at += Block)
        {
            var count = Math.Min(Block, samples.Length - at);
            Dull(samples.Slice(at, count), _sound);
            Array.Clear(_answer);
            foreach (var echo in _echoes)
                echo.Answer(_sound.AsSpan(0, count), _answer);
            foreach (var smear in _smears)
            {
                (_sound, _answer) = (_answer, _sound);
                Array.Clear(_answer);
                Synth.Add(_answer, _sound, -Smear);
                smear.Answer(_sound.AsSpan(0, count), _answer);
            }
            Synth.Add(samples[at..], _answer.AsSpan(0, count), amount / _echoes.Length);
        }
    }

    /// <summary>Takes away high tones, as walls do.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Dull(ReadOnlySpan<float> sound, Span<float> dulled)
    {
        var dull = _dull;
        for (var i = 0; i < sound.Length; i++)
            dulled[i] = dull = float.Lerp(sound[i], dull, Dullness);
        _dull = dull;
    }
}
