using System.Numerics;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>Gets code and content ready on another thread, before the game needs them. Otherwise the picture would stop for a moment.</summary>
internal static class Rehearsal
{
    /// <summary>Models that are baked between two runs of the garbage collector. After more models, it would stop the game for too long.</summary>
    private const int ModelsAtOnce = 12;

    public static Task Begin(World world)
    {
        var (content, platform, levels) = (world.Content, world.Platform, GameSettings.Instance.DebugLevels);
        return Task.Factory.StartNew(() => Play(content, platform, levels), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    private static void Play(ContentLibrary content, Platform platform, IReadOnlyCollection<string> levels)
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        // Levels are left out, since each takes megabytes.
        content.ReadAhead(except: levels);
        DropStone();
        EarlyCompiler.Compile(typeof(World).Assembly, typeof(GameManager).Assembly, typeof(Rehearsal).Assembly);
        foreach (var models in content.Known<ModelRecipe>().Chunk(ModelsAtOnce))
        {
            Ticker.Tidy();
            foreach (var model in models)
                Bake(model, platform);
        }
        Ticker.TidyOld();
        FreedMemory.GiveBack();
    }

    /// <summary>Lets a stone fall once, as the physics builds its tables when it is first used.</summary>
    private static void DropStone()
    {
        using var world = new World();
        world.CreateObject("Floor").AddComponent<BoxCollider>(floor => floor.Size = new Vector3(9, 1, 9));
        var stone = world.CreateObject("Stone");
        stone.Transform.Position = new Vector3(0, 1.2f, 0);
        stone.AddComponent<BoxCollider>(box => box.Size = new Vector3(0.3f));
        stone.AddComponent<RigidBody>(body => body.IsKinematic = false);
        world.Run(1);
    }

    private static void Bake(ModelRecipe model, Platform platform)
    {
        try
        {
            model.BakeAhead(platform.Bakes);
        }
        catch (Exception)
        {
            // The mistake is reported when the model is shown.
        }
    }
}
