namespace Tidemark.Game;

/// <summary>Hands out people.</summary>
public sealed class AINPCFactory : TypedFactory<AINPCFactory, AINPC, AINPCType>;
