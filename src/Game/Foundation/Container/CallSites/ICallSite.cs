namespace Tidemark.Game;

/// <summary>The recipe for the instances of one service.</summary>
internal interface ICallSite
{
    object? Make(ServiceProviderEngineScope scope);
}
