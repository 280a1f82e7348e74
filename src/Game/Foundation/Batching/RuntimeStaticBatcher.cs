namespace Tidemark.Game;

/// <summary>Does what its base does, at the wish of whoever looks at the running game.</summary>
public sealed class RuntimeStaticBatcher : StaticBatch
{
    protected override string MeshName => "RuntimeStaticBatch";
}
