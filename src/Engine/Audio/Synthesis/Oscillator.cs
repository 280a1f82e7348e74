using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>Makes the samples of one wave.</summary>
internal struct Oscillator(Wave wave, int seed)
{
    private readonly Random _random = new(seed);
    private float _phase;
    private float _noise, _nextNoise;

    /// <param name="turn">How far the phase moves on; 1 is a whole period.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Next(float turn)
    {
        _phase += turn;
        if (_phase >= 1)
        {
            _phase -= MathF.Floor(_phase);
            if (wave == Wave.Noise)
                (_noise, _nextNoise) = (_nextNoise, _random.NextSingle() * 2 - 1);
        }
        return wave switch
        {
            Wave.Sine => Bend(Zigzag()),
            Wave.Triangle => Zigzag(),
            Wave.Square => 0.6f * ((_phase < 0.5f ? 1 : -1) + RoundEdge(_phase, turn) - RoundEdge((_phase + 0.5f) % 1, turn)),
            Wave.Saw => 0.6f * (2 * _phase - 1 - RoundEdge(_phase, turn)),
            _ => float.Lerp(_noise, _nextNoise, _phase),
        };
    }

    /// <summary>A triangle wave that begins at zero.</summary>
    private readonly float Zigzag() => 1 - 4 * MathF.Abs(_phase - (_phase < 0.75f ? 0.25f : 1.25f));

    /// <summary>Turns a triangle into a sine by the first terms of its series. That is quicker than <see cref="MathF.Sin"/>, and nobody hears the difference.</summary>
    private static float Bend(float x)
    {
        var square = x * x;
        return x * (1.570796f - square * (0.645964f - square * (0.079693f - square * 0.004525f)));
    }

    /// <summary>A jump between two samples sounds rough; this rounds it off (a polynomial band-limited step).</summary>
    private static float RoundEdge(float phase, float turn)
    {
        if (phase < turn)
        {
            var t = phase / turn;
            return t + t - t * t - 1;
        }
        if (phase > 1 - turn)
        {
            var t = (phase - 1) / turn;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
