namespace Tidemark.Game;

/// <summary>Makes one instance for each scope.</summary>
internal sealed class ScopedCallSite(ICallSite callSite, Type cacheKey) : ICallSite
{
    public object? Make(ServiceProviderEngineScope scope) => scope.GetOrMake(cacheKey, callSite);
}
