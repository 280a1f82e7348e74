using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>Turns recipes into samples. It needs no device and gives the same samples every time.</summary>
internal static class Synth
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48_000;

    /// <summary>A tone's pitch and volume are read from their curves again after so many samples. Reading them for each sample would be slow.</summary>
    private const int Stride = 32;

    /// <summary>A tone fades in and out over so many samples, or it would click.</summary>
    private const int Edge = Rate / 500;

    /// <summary>Samples up to this stay as they are. Louder ones are compressed softly instead of being clipped.</summary>
    private const float Knee = 0.7f;

    /// <param name="pitch">A factor for all pitches.</param>
    public static float[] Render(SoundRecipe sound, float pitch = 1)
    {
        var samples = new float[(int)(sound.Length * Rate) + 1];
        for (var i = 0; i < sound.Voices.Count; i++)
            AddTone(samples, sound.Voices[i], pitch, seed: i + 1);
        Finish(samples, sound);
        return samples;
    }

    /// <summary>Makes a tune second by second. As a whole it would leave so much garbage that the game would stumble.</summary>
    public static short[] Render(MusicRecipe music)
    {
        var tune = new short[(int)(music.Length * Rate)];
        var band = music.Parts.ConvertAll(part => new Musician(part, music, tune.Length));
        var room = music.Room > 0 ? new Room(music.Room) : null;
        var second = new float[Rate];
        // The last seconds are played first, so that their reverb rings on into the beginning.
        for (var at = Math.Max(0, tune.Length - 2 * Rate); room is not null && at < tune.Length; at += Rate)
            Play(at);
        for (var at = 0; at < tune.Length; at += Rate)
            Pack(Play(at), tune.AsSpan(at));
        return tune;

        Span<float> Play(int at)
        {
            var samples = second.AsSpan(0, Math.Min(Rate, tune.Length - at));
            samples.Clear();
            foreach (var musician in band)
                musician.Play(samples, at);
            room?.Answer(samples);
            Finish(samples, music);
            return samples;
        }
    }

    /// <summary>Turns values from -1 to 1 into 16-bit samples.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Pack(ReadOnlySpan<float> values, Span<short> samples)
    {
        for (var i = 0; i < values.Length; i++)
            samples[i] = (short)MathF.Round(values[i] * short.MaxValue);
    }

    /// <summary>Adds a sound, several samples at a time to be quick.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> sums, ReadOnlySpan<float> sound, float volume)
    {
        var i = 0;
        for (; i <= sound.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(sums[i..]) + new Vector<float>(sound[i..]) * volume).CopyTo(sums[i..]);
        for (; i < sound.Length; i++)
            sums[i] += sound[i] * volume;
    }

    /// <summary>Compresses samples that are too loud, so that they are never clipped.</summary>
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
    private static void Finish(Span<float> samples, AudioClip clip)
    {
        foreach (ref var sample in samples)
            sample *= clip.Volume;
        Soften(samples);
    }

    // Optimised from the start: the first music is made before the runtime has found out which methods are called often.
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
