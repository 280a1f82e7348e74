namespace Tidemark.Game;

/// <summary>Hands out tools that lie on the ground.</summary>
public sealed class ToolResourceFactory : TypedFactory<ToolResourceFactory, ToolResource, UpgradeType>
{
    [Authored] private ToolResource _pickup = null!;

    protected override ToolResource? MakeTemplate(UpgradeType type) => CopyWithModel(_pickup, type);
}
