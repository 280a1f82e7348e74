namespace Tidemark.Engine;

/// <param name="Path">The kind of device, such as <c>&lt;Keyboard&gt;</c>.</param>
public sealed record InputSchemeDevice(string Path, bool IsOptional);
