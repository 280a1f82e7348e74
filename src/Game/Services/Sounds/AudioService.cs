namespace Tidemark.Game;

/// <summary>The service for sounds and music.</summary>
public static class AudioService
{
    public static IAudioService Instance => ServiceSingleton<IAudioService>.Instance;

    /// <summary>Registers the game's own service, unless another module has registered one.</summary>
    public static bool TryConfigureDefaultService(IAppHost host)
    {
        if (host.ServiceContainer.ContainsAbstraction<IAudioService>())
            return false;
        IAudioService service = new FennelFunctionSoundFennelger();
        if (SoundFennelger.Instance is null)
        {
            Log.Warning("Failed to resolve audio service implementation. SoundFennelger.Instance == null.");
            service = new DummyAudioService();
        }
        host.ServiceContainer.CreateService(service).ExclusivelyBindTo<IAudioService>().AsSingleton();
        return true;
    }
}
