namespace Tidemark.Game.Cloud;

/// <summary>An object that the server keeps for a user.</summary>
/// <param name="Value">The object as JSON.</param>
/// <param name="CreateTime">By the server's clock, in UTC.</param>
public sealed record StoredObject(string Key, string Value, DateTime CreateTime);
