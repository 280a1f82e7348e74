using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>
/// The answer of a small room: four echoes that feed themselves, smeared by two more. Its music runs in a circle, so the end
/// still sounds in the beginning.
/// </summary>
internal sealed class Room(float amount)
{
    private const float Feedback = 0.8f;
    private const float Dullness = 0.75f;
    private const float Smear = 0.5f;

    /// <summary>Samples that go through the room together.</summary>
    private const int Block = 2_048;

    private readonly Echo[] _echoes = [new(1_693, Feedback), new(1_913, Feedback), new(2_239, Feedback), new(2_531, Feedback)];
    private readonly Echo[] _smears = [new(607, Smear), new(241, Smear)];
    private float _dull;

    public void Answer(float[] samples)
    {
        // The last seconds first, to fill the room with what rings on into the beginning.
        Pass(samples.AsSpan(Math.Max(0, samples.Length - 2 * Synth.Rate)), 0);
        Pass(samples, amount);
    }

    private void Pass(Span<float> samples, float share)
    {
        var (sound, answer) = (new float[Block], new float[Block]);
        for (var at = 0; at < samples.Length; at += Block)
        {
            var count = Math.Min(Block, samples.Length - at);
            Dull(samples.Slice(at, count), sound);
            Array.Clear(answer);
            foreach (var echo in _echoes)
                echo.Answer(sound.AsSpan(0, count), answer);
            foreach (var smear in _smears)
            {
                (sound, answer) = (answer, sound);
                Array.Clear(answer);
                Synth.Add(answer, sound, -Smear);
                smear.Answer(sound.AsSpan(0, count), answer);
            }
            Synth.Add(samples[at..], answer.AsSpan(0, count), share / _echoes.Length);
        }
    }

    /// <summary>Walls swallow the high tones.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Dull(ReadOnlySpan<float> sound, Span<float> dulled)
    {
        var dull = _dull;
        for (var i = 0; i < sound.Length; i++)
            dulled[i] = dull = float.Lerp(sound[i], dull, Dullness);
        _dull = dull;
    }
}
