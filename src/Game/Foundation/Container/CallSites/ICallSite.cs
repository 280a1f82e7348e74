namespace Tidemark.Game;

/// <summary>Creates or returns the instances of one service.</summary>
internal interface ICallSite
{
    object? Make(ServiceProviderEngineScope scope);
}
