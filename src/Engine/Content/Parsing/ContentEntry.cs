namespace Tidemark.Engine;

/// <summary>A key with its value. The place is where the key stands in the file.</summary>
internal readonly record struct ContentEntry(string Key, ContentPlace Place, ContentNode Value);
