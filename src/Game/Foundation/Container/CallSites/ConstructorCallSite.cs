using System.Reflection;

namespace Tidemark.Game;

/// <summary>Calls a constructor, with other services as its arguments.</summary>
internal sealed class ConstructorCallSite(ConstructorInfo constructor, Type[] serviceTypes) : ICallSite
{
    public ConstructorInfo Constructor { get; } = constructor;
    public Type[] ServiceTypes { get; } = serviceTypes;

    public object Make(ServiceProviderEngineScope scope)
    {
        var services = Array.ConvertAll(ServiceTypes, type => scope.Engine.GetService(type, scope));
        return Constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, services, null);
    }
}
