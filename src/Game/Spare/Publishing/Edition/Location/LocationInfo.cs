namespace Tidemark.Game.Rook;

/// <summary>Where the device is. All names here come from the map service.</summary>
public sealed record LocationInfo(string? address, LocationContent? content, int status);
