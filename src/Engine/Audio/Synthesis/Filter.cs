using System.Runtime.CompilerServices;

namespace Tidemark.Engine;

/// <summary>A low-pass and high-pass filter of 12 decibels an octave.</summary>
internal struct Filter
{
    /// <summary>The damping of a Butterworth filter: as flat as possible, without a bump at the edge.</summary>
    private const float Damping = 1.414f;

    private float _slow, _fast;
    private float _a1, _a2, _a3;

    /// <param name="hertz">The cutoff frequency.</param>
    public void Tune(float hertz)
    {
        // The trapezoidal state variable filter: it stays stable while the cutoff changes.
        var g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Synth.Rate * 0.45f) / Synth.Rate);
        _a1 = 1 / (1 + g * (g + Damping));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    public float KeepBelow(float value)
    {
        Step(value, out _, out var low);
        return low;
    }

    public float KeepAbove(float value)
    {
        Step(value, out var band, out var low);
        return value - Damping * band - low;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Step(float value, out float band, out float low)
    {
        var rest = value - _slow;
        band = _a1 * _fast + _a2 * rest;
        low = _slow + _a2 * _fast + _a3 * rest;
        _fast = 2 * band - _fast;
        _slow = 2 * low - _slow;
    }
}
