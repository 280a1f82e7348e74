namespace Tidemark.Game;

/// <summary>A <see cref="StaticBatch"/> whose mesh has another name.</summary>
public sealed class RuntimeStaticBatcher : StaticBatch
{
    protected override string MeshName => "RuntimeStaticBatch";
}
