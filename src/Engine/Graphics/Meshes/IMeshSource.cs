namespace Tidemark.Engine;

/// <summary>A component that shows a mesh, so that colliders beside it can take its shape.</summary>
public interface IMeshSource
{
    Mesh? Mesh { get; }
}
