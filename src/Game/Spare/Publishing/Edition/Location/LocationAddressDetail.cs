namespace Tidemark.Game.Rook;

/// <summary>The parts of an address.</summary>
public sealed record LocationAddressDetail(string? city, int city_code, string? district, string? province, string? street, string? street_number);
