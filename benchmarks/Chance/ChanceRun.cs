using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Chance;

/// <summary>
/// An hour of random input, begun at a place of the road that the seed chooses. In its first third the game is quit and killed
/// again and again; the rest is one long run, in which nothing may pile up. It prints what it found as one JSON line.
/// </summary>
internal static class ChanceRun
{
    /// <summary>Missions of the first island and the names of other levels, some with the place indoors where the hero begins. The seed chooses.</summary>
    private static readonly string[] Places =
    [
        "", "PurchaseHome", "Princess_Island", "DistantIsland_46_Fishing", "DistantIsland_47_Hunt", "DistantIsland_48_Farm", "DistantIsland_49_Winter", "DistantIsland_50_Cactus",
        "DistantIsland_51_Dead", "DistantIsland_52_Bamboo", "DistantIsland_53_Sakura", "DistantIsland_54_Grain", "UndergroundLevel", "Build_Ship", "Build_SapphireMine",
        "UpgradeHome_2 Home", "CompleteCave_1 Cave_01_Roots", "DI_49_Clear_Cave Cave_DI_Winter",
    ];

    private static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public static int Run(string[] words)
    {
        var (seed, minutes) = (1, (ushort)60);
        if (words.Length > 2 || words.Length > 0 && !int.TryParse(words[0], CultureInfo.InvariantCulture, out seed) || words.Length > 1 && !ushort.TryParse(words[1], CultureInfo.InvariantCulture, out minutes))
        {
            Console.Error.WriteLine("Write it as: chance [SEED] [MINUTES]");
            return 1;
        }
        return Play(seed, minutes) ? 0 : 1;
    }

    private static bool Play(int seed, int minutes)
    {
        Log.Written += TellError;
        using var level = new PlayedLevel(seed: seed);
        var place = Places[Math.Abs(seed % Places.Length)];
        if (place.Split(' ') is [{ Length: > 0 } mission, .. var indoors])
        {
            level.SkipTo(mission);
            // A start of the game always leads outdoors, so the hero is taken indoors here.
            if (indoors is [var room])
            {
                level.Game.CurrentLevelName = room;
                level.Game.ReloadLevel(showTransition: false);
                level.World.RunUntil(() => Location.Instance?.LevelName == room && Location.WasPlayerSpawned, 10);
            }
        }
        var screens = new SortedSet<string>();
        using var ordeal = new Ordeal(level, seed, _ => screens.UnionWith(UIScreenLayout.Screens.Select(screen => screen.GetType().Name)));
        var (third, counts) = (minutes * 20, new List<Census>());
        try
        {
            ordeal.Advance(0);
            ordeal.Play(third, restarts: true);
            for (var part = 0; part < 4; part++)
            {
                ordeal.Play(third / 2.0, restarts: false);
                ordeal.Advance(0);
                counts.Add(Census.Take(level.World));
            }
            // Several counts are compared: a tune or a large window takes much memory for a while, so one count alone tells nothing.
            ordeal.Referee.Expect(!counts[2..].TrueForAll(late => counts[..2].TrueForAll(late.HasOutgrown)), "Something piles up.");
            ordeal.Advance(1);
        }
        catch (StuckException stuck)
        {
            ordeal.Referee.Expect(false, stuck.Message);
        }
        var faults = ordeal.Referee.Faults.ToList();
        Console.WriteLine(JsonSerializer.Serialize(new { seed, place, minutes = Math.Round(ordeal.Referee.Time / 60), ordeal.Restarts, mission = level.Save.CurrentTutorial, screens, counts, faults }, Format));
        return faults.Count == 0;
    }

    private static void TellError(LogLevel level, string message, Exception? error)
    {
        if (error is not null)
            Console.Error.WriteLine(error);
    }
}
