using System.Reflection;
using Tidemark.Desktop.Commands;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>Makes the world that the options ask for and loads its first scene.</summary>
internal static class WorldMaker
{
    public static World Make(ContentLibrary content, Options options, Platform platform, DateTime? startUtc = null)
    {
        var world = new World(content, startUtc, platform);
        // Pictures and scripts have the same seed in each run, so that they can be compared.
        if (options.Seed is not null || !options.IsTool)
            world.Random.Reseed(options.Seed ?? (int)world.Clock.UtcNow.Ticks);
        Game.Edition.GameTest.isEnabled = options.IsTest;
        return world;
    }

    public static ContentLibrary ReadContent(string folder)
    {
        var content = new ContentLibrary(Assembly.Load("Tidemark.Game"));
        content.AddFolder(folder);
        return content;
    }

    /// <summary>Reads the content on another thread, and then goes on with the files of the first level.</summary>
    public static Task<ContentLibrary> BeginReading(Options options)
    {
        var content = Task.Run(() => ReadContent(new Platform().ContentFolder));
        // A mistake in a file is reported when the game needs that file.
        _ = content.ContinueWith(read => GameStart.ReadAhead(read.Result, options.DataFolder ?? UserFolder.Path, options.Scene), TaskScheduler.Default);
        return content;
    }

    public static void LoadFirstScene(World world, Options options)
    {
        if (options.Language is { } wish)
            world.Preferences.Set(GameStart.LanguageKey, wish);
        if (options.Scene is not { } scene || GameStart.IsLevel(scene))
        {
            GameStart.Begin(options.Scene);
            return;
        }
        LoneScene.Prepare(world.Preferences.GetString(GameStart.LanguageKey) is { Length: > 0 } language ? language : null);
        try
        {
            world.LoadScene(scene);
            if (world.Find<Camera>() is null)
                AddCamera(world);
        }
        catch (ArgumentException error) when (!world.Content.HasScene(scene))
        {
            throw new StartException(error.Message.Split(" (Parameter")[0]);
        }
    }

    /// <summary>Looks at the middle of a scene that has no camera of its own.</summary>
    private static void AddCamera(World world)
    {
        var camera = world.CreateObject("Camera").AddComponent<Camera>(camera => (camera.FieldOfView, camera.Across) = (36, 36));
        camera.Transform.Rotation = Vectors.Turn(50, 0, 0);
        camera.Transform.Position = -24 * camera.Transform.Forward;
    }
}
