namespace Tidemark.Engine;

/// <summary>A soft area: shapes that melt into each other, with a rough border.</summary>
public class GroundArea
{
    [field: Authored] public List<GroundShape> Shape { get; private set; } = [];

    /// <summary>Shapes cut out of the area, such as a bay.</summary>
    [field: Authored] public List<GroundShape> Without { get; private set; } = [];

    /// <summary>How softly shapes melt into each other, in metres.</summary>
    [field: Authored] public float Blend { get; private set; } = 1;

    /// <summary>Metres by which the rough border strays from the shapes, at most.</summary>
    [field: Authored] public float Wobble { get; private set; }

    /// <summary>Metres by which the border is moved outward; inward when negative.</summary>
    [field: Authored] public float Grow { get; private set; }
}
