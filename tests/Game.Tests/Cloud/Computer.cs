using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

/// <summary>One of the player's computers, with the game on it as far as cloud saves need it.</summary>
internal sealed class Computer : IDisposable
{
    private readonly ScriptedServer _server;
    private readonly LogCapture _log = new();
    private readonly string _folder = Directory.CreateTempSubdirectory("tidemark-").FullName;
    private int _started;

    /// <param name="playerId">The id of a player from another computer, who signs in here; null for a new player.</param>
    public Computer(ScriptedServer server, string? playerId = null)
    {
        _server = server;
        if (playerId is not null)
            File.WriteAllText(Path.Combine(_folder, SocialUser.FileName), playerId);
        World = Start();
    }

    public World World { get; private set; }
    public string PlayerId => File.ReadAllText(Path.Combine(_folder, SocialUser.FileName));
    public bool IsChoosing => UIScreenLayout.FindScreen<SaveSelectionScreen>() is { Interactable: true };

    /// <summary>The messages of the log since the last start of the game.</summary>
    public List<string> Steps => [.. _log.Entries.Skip(_started).Select(entry => entry.Message)];

    /// <summary>Coins tell one save from another.</summary>
    public int Coins
    {
        get => GameSaveData.Current.GetMoney();
        set
        {
            GameSaveData.Current.SetMoney(value, "test");
            Assert.True(GameSaveData.SaveSafely());
        }
    }

    public void SignIn() => Await(CloudSavesHelper.EnableCloudSavesAsync(default));

    /// <summary>Signs in, and waits until it is known what lies in the cloud.</summary>
    public void SignInAndSettle()
    {
        SignIn();
        Settle();
    }

    public void Settle()
    {
        Until(() => Steps.Exists(step => step.StartsWith("Check cloud save.", StringComparison.Ordinal)));
        Rest();
    }

    public void Upload()
    {
        // One upload waits for two seconds after the other, and the server has nothing to do meanwhile.
        World.Run(2);
        Await(CloudSavesHelper.UploadSaveAsync(default));
        WaitForWriting();
    }

    /// <summary>Takes one of the two saves.</summary>
    public void Choose(bool later)
    {
        Until(() => IsChoosing);
        var screen = UIScreenLayout.FindScreen<SaveSelectionScreen>()!;
        Tap(screen, $"Panel/Saves/{(later ? "Later" : "Earlier")}/Take");
        if (!later)
        {
            Until(() => UIScreenLayout.FindScreen<SaveSelectionWarningScreen>() is { Interactable: true });
            Tap(UIScreenLayout.FindScreen<SaveSelectionWarningScreen>()!, "Panel/Answers/Accept");
        }
        Until(() => UIScreenLayout.FindScreen<SaveSelectionScreen>() is null);
        Rest();
        if (!GameStart.HasNewSave)
            return;
        End();
        World = Start();
        Await(NakamaService.Instance.Connecting);
        Rest();
    }

    /// <summary>Ends the game as if the power had failed, and starts it again.</summary>
    /// <param name="playerId">The id of another player, whose id file lies in the folder from now on.</param>
    /// <param name="connects">Whether to wait until the server has answered, or is known not to.</param>
    public void KillAndStart(string? playerId = null, bool connects = true)
    {
        var files = Directory.GetFiles(_folder).ToDictionary(file => file, File.ReadAllBytes);
        End();
        Array.ForEach(Directory.GetFiles(_folder), File.Delete);
        foreach (var (file, content) in files)
            File.WriteAllBytes(file, content);
        if (playerId is not null)
            File.WriteAllText(Path.Combine(_folder, SocialUser.FileName), playerId);
        World = Start();
        if (connects)
            Await(NakamaService.Instance.Connecting);
    }

    public void Await(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    public T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    public void Until(Func<bool> condition) => _server.Until(World, condition);

    public void Dispose()
    {
        End();
        _log.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    // Else a file might still be written while the folder is emptied. The end of the game writes too.
    private void End()
    {
        var (saves, service) = ((FileProvider<GameSaveData>)LoomGameSaveData.DataProvider!, NakamaService.Instance);
        World.Dispose();
        saves.WaitForWriting();
        service.SessionWriting.Wait();
    }

    private void Rest()
    {
        Until(() => CloudSaves.Current.Settling.IsCompleted);
        WaitForWriting();
    }

    private static void WaitForWriting()
    {
        ((FileProvider<GameSaveData>)LoomGameSaveData.DataProvider!).WaitForWriting();
        NakamaService.Instance.SessionWriting.Wait();
    }

    private void Tap(Component screen, string path)
    {
        World.Ui.Press(screen.SceneObject.Find(path)!.GetComponent<LoomButton>()!);
        World.Tick();
        World.Ui.Release();
        World.Tick();
    }

    private World Start()
    {
        _started = _log.Entries.Count;
        var world = new World(GameContent.Shared, _server.Now, new Platform { DataFolder = _folder });
        _server.Introduce(world);
        LoneScene.Prepare("en");
        GameSaveData.Install();
        world.LoadScene("SampleScreens");
        world.Tick();
        World = world;
        Await(new NakamaServiceModule(null, CloudSavesHelper.Configure).RunAsync(null!, default));
        Await(CloudSavesHelper.RunAsync(default));
        return world;
    }
}
