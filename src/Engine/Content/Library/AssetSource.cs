namespace Tidemark.Engine;

/// <summary>How assets of one type are found by name.</summary>
internal sealed record AssetSource(Func<string, object?> Find, Func<IEnumerable<string>> Names);
