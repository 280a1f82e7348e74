using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Lets a player who knows nothing follow only the arrow, from each place of the road, and tells where he gets stuck.</summary>
internal static class ArrowRun
{
    public static int Run(string[] words)
    {
        if (words is not [var saves, .. var rest] || rest.Length > 1)
        {
            Console.Error.WriteLine("Write it as: arrow SAVES [GOODS THAT FILL HIS BACKPACK]");
            return 1;
        }
        var ballast = rest is [var name] ? Enum.Parse<ResourceType>(name) : ResourceType.None;
        SavedPlaces.Play(Directory.GetDirectories(saves).Order(), Environment.ProcessorCount, save => Follow(save, ballast));
        return 0;
    }

    private static void Follow(string save, ResourceType ballast)
    {
        var start = (string?)save;
        using var level = new PlayedLevel(now: FilmRun.FindTime(save), hasPrologue: true, prepare: world => FilmRun.Prepare(world, ref start, "en"));
        var player = new Player(level);
        string? trouble;
        try
        {
            player.Begin();
            if (ballast != ResourceType.None)
                level.Save.AddResource(ResourceStorage.PlayerStorageName, ballast, int.MaxValue, "test");
            trouble = player.FollowArrow();
        }
        catch (Exception end) when (end is StuckException or StrayedException)
        {
            trouble = end.Message;
        }
        if (trouble is not null)
            Console.WriteLine($"{Path.GetFileName(save)}: {trouble}");
    }
}
