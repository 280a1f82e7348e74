/*
 * Checks which reminder is planned when the game goes to the background, and that the game starts
 * even if reminders do not work. The tests run LocalNotificationsService with a Device that writes
 * down what it is asked to do, or with the module the platform provides. Mines in the save and a
 * skipped calendar decide when the reminder is due.
 */
namespace Tidemark.Game.Tests.Services;

public sealed class ReminderTests : IDisposable
{
    private readonly World _world = TestWorld.Create();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void TheFirstMineThatCanDeliverCallsThePlayerBack()
    {
        TestWorld.BeginSave();
        var save = GameSaveData.Current;
        Start("SapphireMine", interval: 100, room: 50);
        Start("RubyMine", interval: 300, room: 50);
        Start("EmeraldMine", interval: 80, room: 0);
        var device = new Device();
        _world.RunUntil(AppHost.CreateDefault().AddLoomkit().RunAsync());
        _world.RunUntil(LocalNotificationsService.Instance.RunAsync(AppHost.Instance!.HostObject, new LocalNotificationsServiceConfig { RemoveAllNotificationsOnStart = true }, default, device));
        // Compared before the game goes to the background, so the list holds the steps of starting
        // up alone, in their order.
        Assert.Equal(["run", "foreground", "remove all"], device.Calls);

        // After 130 seconds the sapphire mine has delivered once, at 100, and delivers next at
        // 200, in 70 seconds. The ruby mine needs 170 more. The emerald mine would be first, in
        // 30, but has no room and must not count.
        _world.Clock.SkipCalendar(TimeSpan.FromSeconds(130));
        LocalNotificationsHelper.OnEnterBackground();
        var reminder = Assert.Single(device.Reminders);
        Assert.Equal(LocalNotificationsHelper.GemsReadyNotificationId, reminder.Id);
        Assert.Equal(70, (reminder.FireTime - _world.Clock.UtcNow).TotalSeconds, 1);
        // One finished round times the multiplier of 2.
        Assert.Equal(2, save.GetStorage("SapphireMine").GetResource(ResourceType.Sapphire));

        // Sets up an active mine. The room is the limit of its storage, so 0 means that it can
        // never deliver.
        void Start(string id, float interval, int room)
        {
            save.SetSpecialResourceMineActive(id, true);
            save.GetStorage(id).ResourcesLimit = room;
            var mine = save.GetResourceMineContainer(id);
            (mine.Interval, mine.Multiplier) = (interval, 2);
            mine.UpdateLastIterationTime(0);
        }
    }

    [Fact]
    public void ADeviceWithoutRemindersDoesNotStopTheGame()
    {
        using var log = new LogCapture();
        _world.RunUntil(AppHost.CreateDefault().AddLocalNotifications(LocalNotificationsHelper.Configure).RunAsync());
        Assert.Equal((true, LocalNotificationsPermission.NotRequired), (LocalNotificationsService.Instance.IsReady, LocalNotificationsService.Instance.Permission));

        var broken = new LocalNotificationsService();
        // The module fails, but the service catches that: RunUntil does not throw, IsReady stays
        // false and one error is logged.
        _world.RunUntil(broken.RunAsync(AppHost.Instance!.HostObject, new LocalNotificationsServiceConfig(), default, new Device { Error = new NotSupportedException() }));
        Assert.False(broken.IsReady);
        Assert.StartsWith("Failed to run LocalNotificationsService.", Assert.Single(log.Errors), StringComparison.Ordinal);
    }

    /// <summary>
    /// Adding and removing single reminders changes Reminders and leaves Calls alone, so the two
    /// lists can be checked apart.
    /// </summary>
    private sealed class Device : ILocalNotificationsServiceModule
    {
        public List<string> Calls { get; } = [];
        public List<LocalNotification> Reminders { get; } = [];
        public Exception? Error { get; init; }
        public LocalNotificationsPermission Permission => LocalNotificationsPermission.Granted;

        public Task RunAsync(LocalNotificationsServiceConfig config, CancellationToken token)
        {
            Calls.Add("run");
            // The error comes as a failed task, not as an exception thrown at the call.
            return Error is null ? Task.CompletedTask : Task.FromException(Error);
        }

        public Task RequestPermissionAsync(CancellationToken token) => Task.CompletedTask;
        public void OnBackground() => Calls.Add("background");
        public void OnForeground() => Calls.Add("foreground");
        public void AddNotification(LocalNotification notification) => Reminders.Add(notification);
        public void RemoveNotification(LocalNotification notification) => Reminders.Remove(notification);
        public void RemoveNotification(int id) => Reminders.RemoveAll(reminder => reminder.Id == id);
        /// <summary>
        /// Is only written down; Reminders keeps what was added.
        /// </summary>
        public void RemoveAllNotifications() => Calls.Add("remove all");
        public void OpenNotificationSettings() { }
    }
}
