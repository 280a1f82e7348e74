namespace Tidemark.Game;

/// <summary>Hands out an instance that was ready at registration. It stays its owner's and is never disposed here.</summary>
internal sealed class ConstantCallSite(object instance) : ICallSite
{
    public object Make(ServiceProviderEngineScope scope) => instance;
}
