namespace Tidemark.Engine;

/// <summary>A component that shows a mesh, so that a <see cref="MeshCollider"/> on the same object can take its shape.</summary>
public interface IMeshSource
{
    Mesh? Mesh { get; }
}
