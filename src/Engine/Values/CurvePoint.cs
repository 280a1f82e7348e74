namespace Tidemark.Engine;

/// <summary>A point of a <see cref="Curve"/>.</summary>
public readonly record struct CurvePoint(float Time, float Value, float Slope);
