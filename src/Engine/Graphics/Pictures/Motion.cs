using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A place in the last tick and in the one before, so that a picture drawn in between can show the thing on its way.</summary>
public struct Motion()
{
    private bool _isPlaced;

    /// <summary>The place since the tick in <see cref="MovedAt"/>, and the one before.</summary>
    public Matrix4x4 Now { get; private set; } = Matrix4x4.Identity;
    public Matrix4x4 Before { get; private set; } = Matrix4x4.Identity;
    public long MovedAt { get; private set; } = -1;

    /// <param name="place">The new place.</param>
    /// <param name="tick">The present <see cref="Clock.Frame"/>.</param>
    /// <param name="longestStep">A thing that moves further within one tick leaps: no picture shows it on its way.</param>
    public void MoveTo(in Matrix4x4 place, long tick, float longestStep)
    {
        if (!_isPlaced || (place.Translation - Now.Translation).LengthSquared() > longestStep * longestStep)
            Before = place;
        else if (MovedAt != tick)
            Before = Now;
        Now = place;
        MovedAt = tick;
        _isPlaced = true;
    }

    /// <summary>Makes the next move a leap.</summary>
    public void Leap() => _isPlaced = false;

    /// <summary>The place at a moment between the last two ticks.</summary>
    /// <param name="between">From 0 to 1.</param>
    /// <param name="tick">The number of the last tick.</param>
    public readonly Matrix4x4 At(float between, long tick) => MovedAt == tick ? Matrix4x4.Lerp(Before, Now, between) : Now;
}
