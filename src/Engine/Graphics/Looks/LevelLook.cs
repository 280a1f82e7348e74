using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Light, air and water of a level. Light is linear and may exceed 1.</summary>
[ContentFile("look")]
public sealed class LevelLook
{
    /// <summary>The way towards the sun.</summary>
    [field: Authored] public Vector3 SunFrom { get; init; } = new(-0.55f, 0.86f, -0.58f);
    [field: Authored] public Vector3 Sun { get; init; } = new(1.00f, 0.85f, 0.63f);

    /// <summary>Ambient light from above.</summary>
    [field: Authored] public Vector3 Sky { get; init; } = new(0.43f, 0.43f, 0.65f);

    /// <summary>Ambient light from below.</summary>
    [field: Authored] public Vector3 Bounce { get; init; } = new(0.42f, 0.34f, 0.31f);

    [field: Authored] public Haze Haze { get; init; } = new();

    /// <summary>Four colours of the sea, from the shore to the open water; none where there is no water.</summary>
    [field: Authored] public List<Color> Sea { get; init; } = [];

    public bool HasSea => Sea.Count > 0;
}
