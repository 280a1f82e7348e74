namespace Tidemark.Engine;

/// <summary>A key with its value. The place is the key's.</summary>
internal readonly record struct ContentEntry(string Key, ContentPlace Place, ContentNode Value);
