using System.Runtime;
using Tidemark.Desktop.Commands;
using Tidemark.Desktop.Sound;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>The game in its window, from the first picture to the last.</summary>
internal static class WindowRun
{
    /// <summary>Lines of the log by which the start is timed.</summary>
    public const string FirstPicture = "The first picture is there.", LevelShown = "The level can be played.";

    private const int MostTicks = 5;            // ticks between two pictures at most
    private const string IconModel = "Palm";

    public static void Play(Options options)
    {
        // Another core compiles ahead the methods that the last start needed.
        ProfileOptimization.SetProfileRoot(UserFolder.Baked);
        ProfileOptimization.StartProfile("start");
        var ticker = new Ticker();
        var reading = WorldMaker.BeginReading(options);
        using var stage = new Stage(options.Size, isHidden: false);
        var window = stage.Window;
        using var sound = new SoundDevice();
        var content = reading.GetAwaiter().GetResult();
        var platform = stage.Platform with { DataFolder = options.DataFolder ?? UserFolder.Path, Sound = sound };
        var pace = new Pace(TimeProvider.System);
        var (isPlayed, isRehearsed) = (false, false);
        using var present = new PresentWorld(_ =>
        {
            var world = WorldMaker.Make(content, options, platform);
            world.SceneLoaded += GetReady;
            return world;
        });
        using var signals = new EndSignals(window);
        if (options.Size is null)
            window.Restore(present.World.Preferences);
        // The player sees the splash first, since the rest takes longer.
        var splash = GameStart.ShowSplash();
        present.World.Tick();
        pace.Skip();
        ShowNext();
        Log.Info(FirstPicture);
        sound.Open(content, platform.Bakes);
        WorldMaker.LoadFirstScene(present.World, options);
        present.World.Destroy(splash);
        window.FindGamepads();
        window.Redraw = ShowNext;
        while (window.PumpEvents(present.World, pace))
        {
            ShowNext();
            present.FollowSave();
            if (present.World.State<GameStart>().Failure is { } failure)
                throw new StartException(failure);
            if (isPlayed || !GameStart.IsOver)
                continue;
            isPlayed = true;
            ProfileOptimization.StartProfile(null);
            Log.Info(LevelShown);
            FreedMemory.Keep();
            if (!isRehearsed)
                stage.Device.RehearseSlowly();
            // Getting code and content ready earlier would slow down the start.
            _ = Rehearsal.Begin(present.World);
        }
        if (options.Size is null)
            window.Remember(present.World.Preferences);
        SaveOnceMore(present.World);

        void GetReady(Scene scene)
        {
            // Between two levels something covers the picture, so nobody sees that the game stops here.
            if (isPlayed && GameStart.IsLevel(scene.Name))
            {
                Ticker.TidyAll();
                stage.MakeRoom();
            }
            Rehearse(scene);
            pace.Skip();
        }

        // Getting the shaders ready may take more than a second. A new player should not have to wait for that, so in a new game it is done later.
        void Rehearse(Scene scene)
        {
            if (isRehearsed || !GameStart.IsLevel(scene.Name) || scene.Name == GameSettings.Instance.IntroFirstScene)
                return;
            isRehearsed = true;
            stage.Device.Rehearse(isPatient: isPlayed);
            _ = ShowIcon(window, stage.Art, content);
        }

        void ShowNext()
        {
            for (var due = pace.WholeTicks(MostTicks, window.RefreshTime); due > 0 && !GameStart.HasNewSave; due--)
                ticker.Tick(present.World);
            window.WaitForScreen(stage.Device.Quality.VerticalSync);
            stage.Draw(present.World, pace.Between);
            window.Show();
        }
    }

    /// <summary>Saves at the end. If that fails, warns the player, so that he can make room on the disk, and tries once more.</summary>
    private static void SaveOnceMore(World world)
    {
        world.ReportPause(true);
        if (!StorageService.Instance.IsFailing)
            return;
        var warning = LocalizationService.Instance.GetLocalizedString("closing_unsaved_key");
        Log.Warning(warning);
        Display.Tell(warning);
        StorageService.Instance.SaveAll();
    }

    private static async Task ShowIcon(GameWindow window, UiArt art, ContentLibrary content)
    {
        if (content.Find<ModelRecipe>(IconModel) is { } model)
            window.SetIcon(await art.DrawIcon(model));
    }
}
