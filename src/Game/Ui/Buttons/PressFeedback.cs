namespace Tidemark.Game;

/// <summary>The sounds and vibrations of buttons and pages.</summary>
internal static class PressFeedback
{
    /// <summary>Null while the player has switched vibration off.</summary>
    public static IHapticService? Haptics => ServiceNullableSingleton<IHapticService>.Instance is { IsEnabled: true } service ? service : null;

    public static void Play(AudioClip? sound)
    {
        if (sound is not null)
            ServiceNullableSingleton<IAudioService>.Instance?.PlaySfx(sound);
    }
}
