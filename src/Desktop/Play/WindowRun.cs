using System.Runtime;
using Tidemark.Desktop.Commands;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Sound;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>The game in its window, from the first picture to the last.</summary>
internal static class WindowRun
{
    private const int MostTicks = 5;            // that one picture makes up for after a hitch
    private const string IconModel = "Palm";

    public static void Play(Options options)
    {
        // Memory is tidied up beside the game, not in the middle of a step.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        var content = WorldMaker.BeginReading(options);
        using var window = new GameWindow(options.Size, isHidden: false);
        using var device = new GraphicsDevice(window.Gl);
        var bakes = new BakeCache(UserFolder.Baked);
        using var art = new UiArt(device, bakes);
        using var sound = new SoundDevice();
        using var world = WorldMaker.Make(content.Result, options, new Platform
        {
            DataFolder = options.DataFolder ?? UserFolder.Path,
            Bakes = bakes,
            Window = window,
            Glyphs = art.Glyphs,
            Sprites = art.Sprites,
            Graphics = device,
            Sound = sound,
        });
        using var signals = new EndSignals(window);
        if (options.Size is null)
            window.Restore(world.Preferences);
        var pace = new Pace(TimeProvider.System);
        world.SceneLoaded += _ => pace.Skip();
        WorldMaker.LoadFirstScene(world, options);
        // The first picture comes at once and complete; what can wait waits for it.
        world.Tick();
        pace.Skip();
        ShowNext();
        sound.Prepare(world.Content);
        world.SceneLoaded += Rehearse;
        _ = ShowIcon(window, art, world.Content);
        window.Redraw = ShowNext;
        while (window.PumpEvents(world, pace))
            ShowNext();
        if (options.Size is null)
            window.Remember(world.Preferences);

        // Not before the level is there, which it would only hold up.
        void Rehearse(Scene scene)
        {
            if (!GameStart.IsLevel(scene.Name))
                return;
            world.SceneLoaded -= Rehearse;
            Rehearsal.Begin(world.Content);
        }

        void ShowNext()
        {
            for (var due = pace.WholeTicks(MostTicks, window.RefreshTime); due > 0; due--)
                world.Tick();
            art.Work();
            window.WaitForScreen(device.Quality.VerticalSync);
            device.Draw(world.Graphics.Pictures, pace.Between, window.Target);
            window.Show();
        }
    }

    private static async Task ShowIcon(GameWindow window, UiArt art, ContentLibrary content)
    {
        if (content.Find<ModelRecipe>(IconModel) is { } model)
            window.SetIcon(await art.DrawIcon(model));
    }
}
