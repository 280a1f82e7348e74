namespace Tidemark.Game.Rook;

/// <summary>The place as the map service describes it.</summary>
public sealed record LocationContent(string? address, LocationAddressDetail? address_detail, LocationPoint? point);
