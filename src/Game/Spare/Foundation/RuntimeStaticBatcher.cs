namespace Tidemark.Game;

/// <summary>A <see cref="StaticBatch"/> that can be merged by hand while the game runs.</summary>
public sealed class RuntimeStaticBatcher : StaticBatch
{
    protected override string MeshName => "RuntimeStaticBatch";
}
