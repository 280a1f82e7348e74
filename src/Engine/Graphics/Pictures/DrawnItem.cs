using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A thing to be drawn. Its owner keeps and changes it, so it need not be made anew for each picture.</summary>
public abstract class DrawnItem
{
    private Motion _motion = new();

    /// <summary>Where the thing stands since the tick in <see cref="MovedAt"/>.</summary>
    public Matrix4x4 Now => _motion.Now;
    public long MovedAt => _motion.MovedAt;

    /// <summary>The layer of the thing's object, which cameras may leave out.</summary>
    public int Layer { get; set; }

    /// <summary>See-through things with a higher order are drawn later.</summary>
    public int Order { get; set; }

    /// <summary>The bounds of the whole thing in the world. Canvases and what is on them have none.</summary>
    public Bounds Bounds { get; set; }

    /// <summary>Draws the thing lower or smaller while new land rises or a garden grows; otherwise null.</summary>
    public Lift? Lift { get; set; }

    /// <summary>What the graphics device keeps for this thing.</summary>
    public object? DeviceCopy { get; set; }

    /// <summary>A thing that moves further than this within one tick leaps: no picture shows it on its way.</summary>
    protected virtual float LongestStep => 2;

    /// <summary>Puts the thing somewhere. Pictures between two ticks show it on its way, unless it is new or leaps.</summary>
    /// <param name="place">From the thing's own space into the world, or into its canvas.</param>
    /// <param name="tick">The present <see cref="Clock.Frame"/>.</param>
    public virtual void MoveTo(in Matrix4x4 place, long tick) => _motion.MoveTo(place, tick, LongestStep);

    /// <summary>Makes the next move a leap: no picture shows the thing on its way.</summary>
    public void Leap() => _motion.Leap();

    /// <summary>Where to draw the thing at a moment between the last two ticks.</summary>
    public Matrix4x4 At(float between, long tick) => Lift is null ? _motion.At(between, tick) : _motion.At(between, tick) * Lift.At(between, tick);
}
