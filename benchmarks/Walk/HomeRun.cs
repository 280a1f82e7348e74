using Tidemark.Desktop.Play;
using Tidemark.Desktop.Rendering;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>A home with all that can be bought: what it costs to come in, to look into each room, and to open the furniture editor there.</summary>
internal static class HomeRun
{
    /// <param name="folder">Takes a picture of each room, and the save.</param>
    public static int Run(string folder)
    {
        var ticker = new Ticker();
        using var stage = new Stage((1280, 720), isHidden: true);
        stage.Device.Wish = PictureQuality.Steps[PictureQuality.WithoutCard];
        using var camera = new PictureTaker(stage, stage.Window.Size);
        using var level = new PlayedLevel(GameSaveData.HomeName, now: TimeProvider.System.GetUtcNow().UtcDateTime.AddHours(-1), prepare: static world => world.Preferences.Set(GameStart.LanguageKey, "en"), platform: stage.Platform);
        Furnish(level);
        FilmRun.KeepSave(level.World, Path.Combine(folder, "save"));
        level.Restart();
        Rehearsal.Begin(level.World).Wait();

        var (arrival, visits, editors) = (new Diary(), new Diary(), new List<Diary>());
        Play(arrival, 3);
        level.World.Input.Hold(Key.Up);
        Play(arrival, 0.3f);
        level.World.Input.Release(Key.Up);
        Play(arrival, 1);
        var (calls, triangles) = (0, 0);
        foreach (var room in HomeRoomSet.Instance!.Rooms)
        {
            level.Hero.GetComponent<NavAgent>()!.Warp(HomeRoomSet.Instance.FindStandingPlace(room.Bounds.Center with { Y = 0 }));
            Play(visits, 1);
            Look($"{room.Type}");
            var editor = new Diary();
            editors.Add(editor);
            level.World.Ui.Click(level.World.Find<SwitchHomeEditorButton>()!.GetComponent<Button>()!);
            Play(editor, 1.5f);
            Look($"{room.Type}-editor");
            level.World.Ui.Click(UIScreenLayout.FindScreen<HomeScreen>()!.SceneObject.Find("Done")!.GetComponent<Button>()!);
            Play(editor, 1);
        }
        foreach (var (name, diary) in ((string, Diary)[])[("arrival", arrival), ("visits", visits), ("editor", editors[0])])
        {
            diary.TellLongest(name);
            Console.WriteLine($"{name}: ticks of {diary.Average:0.00} ms, the longest {diary.Longest:0.0}, {diary.CountAbove(WalkRun.Smooth)} above {WalkRun.Smooth}");
        }
        // The longest tick of each visit is printed: another program may disturb one visit, but not each of them.
        Console.WriteLine(FormattableString.Invariant($"editor: the longest tick of each visit takes {string.Join(", ", editors.Select(editor => editor.Longest).Order().Select(longest => $"{longest:0.0}"))} ms"));
        Console.WriteLine($"{HomeRoomSet.Instance.Rooms.Sum(room => room.InteriorObjects.Count)} pieces; at most {calls} draw calls and {triangles} triangles");
        return 0;

        void Play(Diary diary, float seconds)
        {
            for (var end = level.World.Clock.UnscaledTime + seconds; level.World.Clock.UnscaledTime < end;)
                diary.Tick(ticker, level.World);
        }

        void Look(string name)
        {
            stage.Draw(level.World, 1);
            stage.Window.Gl.Finish();
            Console.WriteLine($"{name}: {stage.Device.DrawCalls} draw calls, {stage.Device.Triangles} triangles");
            (calls, triangles) = (Math.Max(calls, stage.Device.DrawCalls), Math.Max(triangles, stage.Device.Triangles));
            camera.Take(level.World, Path.Combine(folder, $"{name}.png"));
        }
    }

    private static void Furnish(PlayedLevel level)
    {
        level.Run(1);
        var (save, home) = (level.Save, HomeRoomSet.Instance!);
        save.IntroWasPassed = true;
        save.AddLevel(UpgradeType.Axe);
        save.HomeLevel = home.Rooms.Count - 1;
        var (looks, pieces) = (new List<string>(), new List<string>());
        foreach (var part in GameSettings.Instance.HomePartContentDescriptors)
        {
            save.PurchaseHomeProduct(part.Id);
            (HomeProduct.IsFurniture(part) ? pieces : looks).Add(part.Id);
        }
        for (var i = 0; i < home.Rooms.Count; i++)
        {
            save.SetRoomCleaned(home.Rooms[i].Type, 3);
            home.Rooms[i].SetFloor(looks.FindAll(static id => id.StartsWith("Floor", StringComparison.Ordinal))[i % 5]);
            home.Rooms[i].SetWalls(looks.FindAll(static id => id.StartsWith("Walls", StringComparison.Ordinal))[i * 2 % 5]);
        }
        for (var i = 0; i < pieces.Count; i++)
        {
            home.Rooms[i % home.Rooms.Count].AddInteriorObject(pieces[i]);
            level.Run(0.05f);
        }
        home.SaveInteriorObjects();
        level.Run(0.2f);
    }
}
