namespace Tidemark.Game;

public sealed class ServiceContainerOptions
{
    public static ServiceContainerOptions Default { get; } = new();

    public ServiceContainerMode Mode { get; init; } = ServiceContainerMode.RuntimeMultiThread;

    /// <summary>Whether transient services are disposed with the scope that asked for them.</summary>
    public bool CaptureDisposableTransientServices { get; init; }

    /// <summary>Whether a constructor may be called with nothing for services that are missing.</summary>
    public bool AllowToInjectDefaults { get; init; }
}
