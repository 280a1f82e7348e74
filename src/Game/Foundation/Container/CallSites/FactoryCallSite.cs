namespace Tidemark.Game;

internal sealed class FactoryCallSite(Func<IServiceProvider, object?> factory) : ICallSite
{
    public object? Make(ServiceProviderEngineScope scope) => factory(scope);
}
