namespace Tidemark.Game;

/// <summary>Returns an instance that existed at registration. It belongs to its owner and is never disposed here.</summary>
internal sealed class ConstantCallSite(object instance) : ICallSite
{
    public object Make(ServiceProviderEngineScope scope) => instance;
}
