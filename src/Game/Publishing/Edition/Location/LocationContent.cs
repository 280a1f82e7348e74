namespace Tidemark.Game.Rook;

/// <summary>The place itself.</summary>
public sealed record LocationContent(string? address, LocationAddressDetail? address_detail, LocationPoint? point);
