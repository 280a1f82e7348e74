using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>Turns recipes into samples. It needs no device and gives the same samples every time.</summary>
internal static class Synth
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48_000;

    /// <summary>Samples between two looks at the curves: less than a thousandth of a second.</summary>
    private const int Stride = 32;

    /// <summary>Samples at both ends of a voice that keep it from clicking.</summary>
    private const int Edge = Rate / 500;

    /// <summary>Below this, loud sums stay as they are; above it they bend instead of being cut.</summary>
    private const float Knee = 0.7f;

    /// <param name="pitch">A factor for all pitches.</param>
    public static float[] Render(SoundRecipe sound, float pitch = 1)
    {
        var samples = new float[(int)(sound.Length * Rate) + 1];
        for (var i = 0; i < sound.Voices.Count; i++)
            AddTone(samples, sound.Voices[i], pitch, seed: i + 1);
        return Finish(samples, sound);
    }

    public static float[] Render(MusicRecipe music)
    {
        var samples = new float[(int)(music.Length * Rate)];
        foreach (var part in music.Parts)
            new Musician(part, music).Play(samples);
        if (music.Room > 0)
            new Room(music.Room).Answer(samples);
        return Finish(samples, music);
    }

    /// <summary>Adds several samples at a time: a level is silent until its music is made.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> sums, ReadOnlySpan<float> sound, float volume)
    {
        var i = 0;
        for (; i <= sound.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(sums[i..]) + new Vector<float>(sound[i..]) * volume).CopyTo(sums[i..]);
        for (; i < sound.Length; i++)
            sums[i] += sound[i] * volume;
    }

    /// <summary>Bends what is too loud, so that it never cracks.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Soften(Span<float> samples)
    {
        foreach (ref var sample in samples)
        {
            if (MathF.Abs(sample) > Knee)
                sample = MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((MathF.Abs(sample) - Knee) / (1 - Knee)), sample);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float[] Finish(float[] samples, AudioClip clip)
    {
        foreach (ref var sample in samples.AsSpan())
            sample *= clip.Volume;
        Soften(samples);
        return samples;
    }

    // The first music is made before the runtime has found out what is worth making fast.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void AddTone(float[] samples, Tone tone, float pitch, int seed)
    {
        var wave = new Oscillator(tone.Wave, seed);
        var (low, high) = (new Filter(), new Filter());
        var start = (int)(tone.Start * Rate);
        var count = Math.Min((int)(tone.Length * Rate), samples.Length - start);
        var (turn, volume, rise) = (0f, tone.Volume.At(0), 0f);
        for (var i = 0; i < count; i++)
        {
            if (i % Stride == 0)
            {
                var time = (float)i / Rate;
                turn = MathF.Min(tone.Pitch.At(time) * pitch / Rate, 0.5f);
                volume = tone.Volume.At(time);
                rise = (tone.Volume.At(time + (float)Stride / Rate) - volume) / Stride;
                if (tone.Below is not null)
                    low.Tune(tone.Below.At(time));
                if (tone.Above is not null)
                    high.Tune(tone.Above.At(time));
            }
            var value = wave.Next(turn);
            if (tone.Below is not null)
                value = low.KeepBelow(value);
            if (tone.Above is not null)
                value = high.KeepAbove(value);
            samples[start + i] += value * volume * (Math.Min(Math.Min(i, count - i), Edge) * (1f / Edge));
            volume += rise;
        }
    }
}
