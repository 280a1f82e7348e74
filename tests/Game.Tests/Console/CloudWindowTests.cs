/*
 * Drives the cloud save window of the developer console against a scripted server whose replies
 * the tests can turn into failures. Each test introduces the world to that server before the game
 * starts, enables cloud saves, and then lets server.Until run the world until a condition holds,
 * because the answers do not arrive within the call that asks for them. The second test adds
 * another computer on the same account, whose upload is the save the developer then takes.
 */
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
        // The window shows only the first 20 characters of the id, while Copy must yield the whole
        // of it.
        Assert.Equal(user[..20] + "...", Read("Nakama User ID"));
        developer.Press("Nakama User ID", "Copy");
        Assert.Equal(user, developer.World.Platform.Window.Clipboard);

        using (var log = new LogCapture())
        {
            // A text makes the server refuse a request with it, and null further down lets
            // requests through again.
            server.Refuses = _ => "The line is dead.";
            developer.Press("Nakama User ID", "Upload save");
            server.Until(developer.World, () => log.Errors.Contains("Failed to upload game save."));
            // Waiting for the error alone would not do: the button has to become usable again
            // after the failure, or the next try would be locked out.
            server.Until(developer.World, () => developer.Find<ConsoleButton>("Nakama User ID").Interactable);
        }

        server.Refuses = _ => null;
        developer.Press("Nakama User ID", "Check cloud save");
        server.Until(developer.World, () => developer.World.FindAll<Text>().Exists(text => text.Value == "Local save is newer or equal to cloud save."));
        Assert.False(developer.Console!.IsOpen);

        // The title is itself a ConsoleText and would be found first, so the search skips it and
        // returns the value behind it.
        string Read(string title) => developer.Find<ConsoleText>(title, text => text.Text != title).Text;
    }

    /// <summary>After taking the cloud save the game begins anew, and the console with it.</summary>
    [Fact]
    public void ADeveloperWhoTakesTheCloudSaveReadsThatHeDid()
    {
        using var server = new ScriptedServer();
        using var developer = new Developer(prepare: server.Introduce);
        CloudSavesHelper.EnableCloudSaves(_ => { });
        server.Until(developer.World, () => server.Headers.Length > 0 && CloudSaves.Current.Settling.IsCompleted);
        using (var other = new Computer(server, SocialUser.Current.Id))
        {
            other.SignIn();
            other.Choose(later: false);
            // The server's clock and the other computer's calendar move together by an hour, so
            // its save is the later one. The 800 coins mark it, and the last assertion recognises
            // it by them.
            server.Now = server.Now.AddHours(1);
            other.World.Clock.SkipCalendar(TimeSpan.FromHours(1));
            other.Coins = 800;
            other.Upload();
        }
        developer.PressHotKey();
        developer.Strike(Key.PageDown);
        developer.World.Run(1);
        developer.Press("Nakama User ID", "Check cloud save");
        server.Until(developer.World, () => UIScreenLayout.FindScreen<SaveSelectionScreen>() is { Interactable: true });
        developer.World.Ui.Click(UIScreenLayout.FindScreen<SaveSelectionScreen>()!.SceneObject.Find("Panel/Saves/Later/Take")!.GetComponent<LoomButton>()!);
        server.Until(developer.World, static () => GameStart.HasNewSave);
        developer.Level.FollowSave();
        server.Until(developer.World, () => developer.World.FindAll<Text>().Exists(text => text.Value == "You've decided to overwrite local save with a cloud save."));
        Assert.Equal(800, developer.Save.GetMoney());
    }
}
