namespace Tidemark.Engine;

/// <summary>A way to play: which devices it needs, and the group of bindings that belongs to it.</summary>
public sealed record InputScheme(string Name, string BindingGroup, IReadOnlyList<InputSchemeDevice> Devices);
