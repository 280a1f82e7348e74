namespace Tidemark.Game;

/// <summary>Where the first open screen stands, and how far apart the next ones are.</summary>
public sealed class UIScreenConfig
{
    public const int DefaultOrder = 0;
    public const float DefaultPlaneDistance = 900;
    public const float DefaultPlaneDistanceStep = -10;

    public int Order { get; set; } = DefaultOrder;
    public float PlaneDistance { get; set; } = DefaultPlaneDistance;

    /// <summary>The distance from one screen to the next one that opens. It is negative, as the new screen stands nearer to the camera.</summary>
    public float PlaneDistanceStep { get; set; } = DefaultPlaneDistanceStep;
}
