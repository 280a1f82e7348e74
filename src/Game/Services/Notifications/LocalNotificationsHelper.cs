namespace Tidemark.Game;

/// <summary>Reminds the player of his gem mines while he is away.</summary>
public static class LocalNotificationsHelper
{
    public const int GemsReadyNotificationId = 1000;

    private const string Placement = "enter_background";

    public static void Configure(LocalNotificationsServiceConfig config) => (config.RequestPermissionOnStart, config.RemoveAllNotificationsOnStart) = (true, true);

    /// <summary>Called when the player leaves the game. Sets a reminder for the next gems.</summary>
    public static void OnEnterBackground()
    {
        if (GameSaveData.Instance is not { } save || !LocalNotificationsService.Instance.IsReady || FindNextDelivery(save) is not { } seconds)
            return;
        var texts = LocalizationService.Instance;
        LocalNotificationsService.Instance.AddNotification(new LocalNotification
        {
            Id = GemsReadyNotificationId,
            Title = texts.GetLocalizedString("gems_ready_notification_header_key"),
            Text = texts.GetLocalizedString("gems_ready_notification_body_key"),
            SmallIconId = "notification_small_0",
            LargeIconId = "notification_large_0",
            FireTime = World.Current.Clock.UtcNow.AddSeconds(seconds),
        });
    }

    /// <summary>Brings the gem mines up to date. Returns the seconds until the next gems; null if none will come.</summary>
    private static float? FindNextDelivery(GameSaveData save)
    {
        float? soonest = null;
        foreach (var descriptor in GameSettings.Instance.SpecialMineFactories)
        {
            if (string.IsNullOrWhiteSpace(descriptor.StorageId) || !save.IsSpecialResourceMineActive(descriptor.StorageId))
                continue;
            var mine = save.GetResourceMineContainer(descriptor.StorageId);
            var storage = save.GetStorage(descriptor.StorageId);
            mine.ProcessMineResources(storage, descriptor.ResourceType, Placement);
            var seconds = mine.Interval - mine.Timer;
            if (storage.GetAvailablePlace(descriptor.ResourceType) > 0 && seconds > 0 && !(soonest <= seconds))
                soonest = seconds;
        }
        return soonest;
    }
}
