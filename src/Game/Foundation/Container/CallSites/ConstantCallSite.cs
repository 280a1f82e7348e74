namespace Tidemark.Game;

/// <summary>Returns an instance that existed at registration. The container never disposes it.</summary>
internal sealed class ConstantCallSite(object instance) : ICallSite
{
    public object Make(ServiceProviderEngineScope scope) => instance;
}
