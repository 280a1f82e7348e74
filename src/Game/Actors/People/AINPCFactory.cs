namespace Tidemark.Game;

/// <summary>Hands out people. Each type names a model.</summary>
public sealed class AINPCFactory : TypedFactory<AINPCFactory, AINPC, AINPCType>
{
    [Authored] private AINPC _person = null!;

    protected override AINPC? MakeTemplate(AINPCType type) => CopyWithModel(_person, type);
}
