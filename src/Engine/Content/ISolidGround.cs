namespace Tidemark.Engine;

/// <summary>A ground on which characters walk, rays end and loose bodies come to rest. It is asked many times a tick, so it answers from a table.</summary>
public interface ISolidGround : IGround
{
    /// <summary>All of the land and of the sea's bed around it, once all lands have risen from the sea.</summary>
    Bounds Bounds { get; }

    /// <summary>Whether there is land to stand on and no sea, once all lands have risen.</summary>
    bool IsLand(float x, float z);

    /// <summary>How much of a place has room for feet, from 0 to 1; 0 right at the water or at a cliff.</summary>
    float FootingAt(float x, float z) => IsLand(x, z) ? 1 : 0;

    /// <summary>The present height: that of the land if it has risen, else of the sea's bed.</summary>
    float SurfaceAt(float x, float z);

    /// <summary>The same ground while some lands lie under the sea: none of its answers counts these lands.</summary>
    ISolidGround Without(IEnumerable<string> lands) => this;
}
