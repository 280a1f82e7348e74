using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A wave that runs out from one point. With it new land rises, or a garden grows.</summary>
/// <param name="Start">Where the wave begins: x and z.</param>
/// <param name="Front">Metres that the wave has run.</param>
/// <param name="Width">Metres between the place that begins to rise and the place that has risen.</param>
/// <param name="Step">Metres that the wave ran in the last tick, for pictures between two ticks.</param>
public readonly record struct GroundWave(Vector2 Start, float Front, float Width, float Step)
{
    /// <summary>Metres that the land has to rise.</summary>
    public const float Depth = 3;

    /// <summary>The most metres that a place rises, up to the crest.</summary>
    public const float Rise = Depth * (1 + Crest);

    private const float Crest = 0.08f;              // a place first rises too high by this share of the depth, and then settles

    /// <summary>How much of its way up a place has come, from 0 to 1, and a little more on the crest. The shaders know the same formula.</summary>
    public float Risen(float x, float z)
    {
        var far = Vector2.Distance(new Vector2(x, z), Start);
        // The front starts as an even circle, so that the new land fits the old shore. Further out the front is uneven.
        var loose = Soft(1.8f, 4.5f, far);
        far += loose * (0.45f * MathF.Sin(1.1f * x + 0.7f * z) + 0.25f * MathF.Sin(2.3f * x - 1.9f * z));
        var share = (Front - far) / Width;
        return Soft(0, 1, share) + Crest * loose * Soft(0.4f, 1, share) * (1 - Soft(1, 2.2f, share));
    }

    private static float Soft(float from, float to, float value)
    {
        var share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }
}
