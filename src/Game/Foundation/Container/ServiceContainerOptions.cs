namespace Tidemark.Game;

public sealed class ServiceContainerOptions
{
    public static ServiceContainerOptions Default { get; } = new();

    public ServiceContainerMode Mode { get; init; } = ServiceContainerMode.RuntimeMultiThread;

    /// <summary>Whether transient services are disposed together with the scope that has requested them.</summary>
    public bool CaptureDisposableTransientServices { get; init; }

    /// <summary>Whether a constructor gets null for services that are missing.</summary>
    public bool AllowToInjectDefaults { get; init; }
}
