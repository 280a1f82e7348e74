using Tidemark.Game.Cloud;
using Tidemark.Game.Tests.Cloud;

namespace Tidemark.Game.Tests;

public sealed class CloudWindowTests
{
    [Fact]
    public void TheServerIsAskedAndAFailureLocksNothing()
    {
        using var server = new ScriptedServer();
        using var developer = new Developer(prepare: server.Introduce);
        developer.PressHotKey();
        developer.Strike(Key.PageDown);
        developer.World.Run(1);
        Assert.Equal(("No session", "Not authenticated"), (Read("Status"), Read("Nakama User ID")));

        CloudSavesHelper.EnableCloudSaves(_ => { });
        server.Until(developer.World, () => developer.Save.CloudSaveTime != default && Read("Status") == "Ready");
        var user = NakamaService.Instance.UserId!;
        Assert.Equal(user[..20] + "...", Read("Nakama User ID"));
        developer.Press("Nakama User ID", "Copy");
        Assert.Equal(user, developer.World.Platform.Window.Clipboard);

        using (var log = new LogCapture())
        {
            server.Refuses = _ => "The line is dead.";
            developer.Press("Nakama User ID", "Upload save");
            server.Until(developer.World, () => log.Errors.Contains("Failed to upload game save."));
            server.Until(developer.World, () => developer.Find<ConsoleButton>("Nakama User ID").Interactable);
        }

        server.Refuses = _ => null;
        developer.Press("Nakama User ID", "Check cloud save");
        server.Until(developer.World, () => developer.World.FindAll<Text>().Exists(text => text.Value == "Local save is newer or equal to cloud save."));
        Assert.False(developer.Console!.IsOpen);

        string Read(string title) => developer.Find<ConsoleText>(title, text => text.Text != title).Text;
    }
}
