namespace Tidemark.Game;

/// <summary>Hands out people. They differ by the model that is named like them.</summary>
public sealed class AINPCFactory : TypedFactory<AINPCFactory, AINPC, AINPCType>
{
    [Authored] private AINPC _person = null!;

    private SceneObject? _shelf;

    protected override AINPC? MakeTemplate(AINPCType type) => ModelTemplates.Make(_person, type, ref _shelf, Transform);
}
