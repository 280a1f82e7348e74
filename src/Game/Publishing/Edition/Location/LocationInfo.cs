namespace Tidemark.Game.Rook;

/// <summary>Where the device is. All names here are those of the map service.</summary>
public sealed record LocationInfo(string? address, LocationContent? content, int status);
