namespace Tidemark.Game.Tests;

public sealed class CloudWindowTests
{
    [Fact]
    public void TheServerIsAskedAndAFailureLocksNothing()
    {
        using var developer = new Developer();
        var server = new ScriptedServer();
        developer.PressHotKey();
        developer.Strike(Key.PageDown);
        developer.World.Run(1);
        Assert.Equal(("Service is disabled", "Not authenticated"), (Read("Status"), Read("Nakama User ID")));

        AppHost.ServiceContainer.CreateService<ICloudSavesInspector>(server).BindTo<ICloudSavesInspector>().AsSingleton();
        developer.World.Run(1.1f);
        Assert.Equal("Session not ready", Read("Status"));
        server.IsSessionReady = true;
        developer.World.Run(1.1f);
        Assert.Equal(("Ready", "00000000-1111-2222-3..."), (Read("Status"), Read("Nakama User ID")));
        developer.Press("Nakama User ID", "Copy");
        Assert.Equal(server.UserId, developer.World.Platform.Window.Clipboard);

        using (var log = new LogCapture())
        {
            developer.Press("Nakama User ID", "Upload save");
            Assert.False(developer.Find<ConsoleButton>("Nakama User ID").Interactable);
            server.Answer.SetException(new IOException("The line is dead."));
            developer.World.Run(0.1f);
            Assert.Contains("The line is dead.", Assert.Single(log.Errors), StringComparison.Ordinal);
        }
        Assert.True(developer.Find<ConsoleButton>("Nakama User ID").Interactable);

        developer.Press("Nakama User ID", "Check cloud save");
        developer.World.Run(1);
        Assert.False(developer.Console!.IsOpen);
        Assert.Contains(developer.World.FindAll<Text>(), text => text.Value == "CheckCloudSave result = 'NoData'");

        string Read(string title) => developer.Find<ConsoleText>(title, text => text.Text != title).Text;
    }

    private sealed class ScriptedServer : ICloudSavesInspector
    {
        public TaskCompletionSource Answer { get; } = new();
        public bool IsServiceEnabled => true;
        public bool HasSession => true;
        public bool IsSessionReady { get; set; }
        public string UserId => "00000000-1111-2222-3333-444444444444";

        public Task<string> CheckAsync(CancellationToken token) => Task.FromResult("NoData");
        public Task UploadAsync(CancellationToken token) => Answer.Task;
    }
}
