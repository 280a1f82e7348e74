namespace Tidemark.Game;

/// <summary>Makes an instance for each request.</summary>
internal sealed class TransientCallSite(ICallSite callSite) : ICallSite
{
    public object? Make(ServiceProviderEngineScope scope)
    {
        var service = callSite.Make(scope);
        return scope.Engine.Options.CaptureDisposableTransientServices ? scope.Capture(service) : service;
    }
}
