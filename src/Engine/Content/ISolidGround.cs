namespace Tidemark.Engine;

/// <summary>A ground on which characters walk, rays end and loose bodies come to rest.</summary>
public interface ISolidGround : IGround
{
    /// <summary>The land and the sea's bed around it.</summary>
    Bounds Bounds { get; }

    /// <summary>Whether there is land to stand on, even if it has not risen yet.</summary>
    bool IsLand(float x, float z);

    /// <summary>How much of the <see cref="NavGrid"/> cell around a place can be stood on, from 0 to 1.</summary>
    float FootingAt(float x, float z) => IsLand(x, z) ? 1 : 0;

    /// <summary>The present height: that of the land if it has risen, else of the sea's bed.</summary>
    float SurfaceAt(float x, float z);

    /// <summary>The ground as it is when all lands but these have risen.</summary>
    ISolidGround Without(IEnumerable<string> lands) => this;
}
