using System.Globalization;
using System.Text;
using Newtonsoft.Json.Linq;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Lets the player of the tests walk the whole road in one save: from the beach at night to the last mission of the last island.
/// Again and again the game is closed and started anew, and nothing may have changed. The save at each mission's start is kept, so
/// that he or anybody else can go on from there.
/// </summary>
internal sealed class RoadRun : IDisposable
{
    private const int BetweenRestarts = 10;                 // missions
    private const int MostForOnePiece = 3;                  // pieces of goods that a building uses up for one of its own

    /// <summary>
    /// Parts of the save that a restart may change: statistics, what is left of each tree, which the hero may strike at once, and the room
    /// of a store that was never used. An animal in his arms is on its farm again.
    /// </summary>
    private static readonly string[] Fleeting = ["_islandStepData", "_emitterHealthMap", ".rc", ".rl", nameof(GameSaveData.IsHoldingAnimal)];

    private readonly string _folder;
    private readonly PlayedLevel _level;
    private readonly Player _player;
    private readonly Referee _referee;
    private readonly List<Stage> _road = [];
    private double _begun;

    /// <param name="save">A folder with a save from which the player goes on; without one he begins a new game.</param>
    private RoadRun(string folder, string? save, string language)
    {
        _folder = folder;
        // The game's time begins a day ago, so that the saves do not come from the future.
        var now = save is null ? TimeProvider.System.GetUtcNow().UtcDateTime.AddDays(-1) : FilmRun.FindTime(save);
        _level = new PlayedLevel(now: now, hasPrologue: true, prepare: world => FilmRun.Prepare(world, ref save, language));
        _referee = new Referee(_level);
        _player = new Player(_level, world =>
        {
            world.Tick();
            _referee.Watch();
        });
    }

    /// <summary>A mission of the road, with the times and faults that were noted.</summary>
    private sealed record Stage(string Island, string Mission, double Time, double Wait, string Until, List<string> Faults);

    public static int Run(string[] words)
    {
        if (words is not [var folder, .. var rest] || rest.Length > 2)
        {
            Console.Error.WriteLine("Write it as: road DIR [SAVE] [LANGUAGE]");
            return 1;
        }
        Directory.CreateDirectory(folder);
        using var road = new RoadRun(folder, Array.Find(rest, Directory.Exists), Array.Find(rest, word => !Directory.Exists(word)) ?? "en");
        return road.Walk() ? 0 : 1;
    }

    public void Dispose()
    {
        _referee.Dispose();
        _level.Dispose();
    }

    private bool Walk()
    {
        try
        {
            if (!_level.Save.IntroWasPassed)
            {
                _player.PlayPrologue();
                Note("Prologue", "");
            }
            _player.Begin();
            while (_player.Travel())
            {
                var (island, mission) = (_level.Save.LastIslandLocation, MissionsManager.Instance!.CurrentMission!.Id);
                FilmRun.KeepSave(_level.World, Path.Combine(_folder, "saves", $"{_road.Count:000}-{mission}"));
                _player.PlayMission();
                Note(island, mission);
                if (_road.Count % BetweenRestarts == 0)
                    Restart();
            }
            return _road.TrueForAll(stage => stage.Faults.Count == 0);
        }
        catch (StuckException stuck)
        {
            FilmRun.KeepSave(_level.World, Path.Combine(_folder, "saves", "stuck"));
            Console.WriteLine(stuck.Message);
            return false;
        }
        finally
        {
            File.WriteAllLines(Path.Combine(_folder, "road.md"), Describe());
        }
    }

    private void Note(string island, string mission)
    {
        _referee.Look();
        var faults = _referee.Faults.Skip(_road.Sum(stage => stage.Faults.Count)).ToList();
        var stage = new Stage(island, mission, _player.Time - _begun, _player.LongestWait.Seconds, _player.LongestWait.Until, faults);
        (_begun, _player.LongestWait) = (_player.Time, default);
        _road.Add(stage);
        Console.WriteLine(Write(stage));
    }

    /// <summary>Closes the game and starts it again. All values in the save must be the same, but for times.</summary>
    private void Restart()
    {
        // The hero leaves his house, as the game never begins there.
        _player.ChangeHouse(goesIn: false);
        // The next game begins where the hero came to this land. He goes there now, or he would pick up a crate or a shell there after the restart.
        _level.Hero.GetComponent<NavAgent>()!.Warp(Location.Instance!.StoredPlayerCurrentPosition);
        _player.Rest(3);
        _level.World.ReportPause(true);
        var before = Read();
        _level.Restart();
        _level.Run(0.5f);
        var after = Read();
        foreach (var path in before.Keys.Union(after.Keys))
        {
            var (old, now) = (before.GetValueOrDefault(path, ""), after.GetValueOrDefault(path, ""));
            _referee.Expect(old == now || IsLifeGoingOn(path, old, now), $"A restart has made '{now}' of '{old}' in {path}.");
        }
        _player.Begin();
    }

    /// <summary>Whether a change is only what happens while the game opens: a hole or a shell comes back, or a building makes one more piece.</summary>
    private static bool IsLifeGoingOn(string path, string old, string now)
    {
        if (path.Contains("Update._zones", StringComparison.Ordinal))
            return old.Length == 0;
        if (path.Contains("Update._clearedZones", StringComparison.Ordinal))
            return now.Length == 0;
        return path.StartsWith("_resourceStorages", StringComparison.Ordinal)
            && !path.Contains(ResourceStorage.PlayerStorageName, StringComparison.Ordinal) && !path.Contains(ResourceStorage.ContainerStorageName, StringComparison.Ordinal)
            && Math.Abs(Count(now) - Count(old)) <= MostForOnePiece;
    }

    private static int Count(string goods) => int.TryParse(goods, out var count) ? count : 0;

    /// <summary>All that the player has, by its place in the save, and how far his mission has come.</summary>
    private Dictionary<string, string> Read()
    {
        using var text = new MemoryStream();
        new StandardJsonSerializer().Serialize(text, _level.Save);
        var values = JObject.Parse(Encoding.UTF8.GetString(text.ToArray())).Descendants().OfType<JValue>()
            .Where(value => value.Value is not (null or 0L or false or DateTime) && !Array.Exists(Fleeting, value.Path.Contains))
            .ToDictionary(value => value.Path, value => value.ToString(CultureInfo.InvariantCulture));
        var mission = MissionsManager.Instance!.CurrentMission;
        values["the mission"] = $"{mission?.Id}, {mission?.Condition?.CurrentValue}";
        return values;
    }

    private IEnumerable<string> Describe() =>
    [
        "| island | mission | time | longest wait | until | faults |", "|---|---|---|---|---|---|",
        .. _road.GroupBy(stage => stage.Island).Select(island => Write(new Stage(island.Key, $"{island.Count()}", island.Sum(stage => stage.Time), island.Max(stage => stage.Wait), island.MaxBy(stage => stage.Wait)!.Until, [.. island.SelectMany(stage => stage.Faults)]))),
        .. _road.Select(Write),
    ];

    private static string Write(Stage stage) =>
        FormattableString.Invariant($"| {stage.Island} | {stage.Mission} | {(int)stage.Time / 60}:{(int)stage.Time % 60:00} | {stage.Wait:0} s | {stage.Until} | {string.Join("; ", stage.Faults)} |");
}
