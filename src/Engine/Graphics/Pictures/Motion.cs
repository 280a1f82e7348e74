using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Where a thing was in the last two ticks, so that a picture drawn between them can show it on its way.</summary>
public struct Motion()
{
    private bool _isPlaced;

    public Matrix4x4 Now { get; private set; } = Matrix4x4.Identity;

    /// <summary>Where the thing was before its last move. If that was a leap, this is the same as <see cref="Now"/>.</summary>
    public Matrix4x4 Before { get; private set; } = Matrix4x4.Identity;

    /// <summary>The tick of the last move.</summary>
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
