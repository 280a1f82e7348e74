namespace Tidemark.Game.Rook;

/// <summary>A point on the service's map.</summary>
public sealed record LocationPoint(string? x, string? y);
