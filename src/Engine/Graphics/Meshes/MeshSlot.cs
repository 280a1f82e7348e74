namespace Tidemark.Engine;

/// <summary>The indices of a mesh that one material covers.</summary>
public readonly record struct MeshSlot(int Start, int Count);
