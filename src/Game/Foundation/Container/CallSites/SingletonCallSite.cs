namespace Tidemark.Game;

/// <summary>Makes one instance for the whole container.</summary>
internal sealed class SingletonCallSite(ICallSite callSite, Type cacheKey) : ICallSite
{
    public object? Make(ServiceProviderEngineScope scope) => scope.Engine.RootScope.GetOrMake(cacheKey, callSite);
}
