using System.Globalization;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// Lets a player with a mind of his own go on from many places of the road: he does other things first, leaves rewards on the card,
/// and quits between. It tells where he then cannot do what the card says, or waits too long for it. The same seed makes the same run.
/// </summary>
internal sealed class ContraryRun : IDisposable
{
    private const double LongWait = 300;                    // seconds without anything new while the player does as he is told

    private readonly string _folder;
    private readonly string _name;
    private readonly int _seed;
    private readonly Random _whim;
    private readonly PlayedLevel _level;
    private readonly Player _player;
    private readonly Referee _referee;
    private double _breakTime = double.PositiveInfinity;    // the second at which the player closes the game

    private ContraryRun(string folder, string save, int seed)
    {
        (_folder, _name, _seed) = (folder, Path.GetFileName(save), seed);
        // The player has other whims at each place.
        _whim = new Random(_name.Aggregate(seed, static (sum, letter) => unchecked(sum * 31 + letter)));
        var start = (string?)save;
        _level = new PlayedLevel(now: FilmRun.FindTime(save), seed: seed, hasPrologue: true, prepare: world => FilmRun.Prepare(world, ref start, "en"));
        _referee = new Referee(_level);
        _player = new Player(_level, world =>
        {
            world.Tick();
            _referee.Watch();
            if (_referee.Time > _breakTime)
                throw new OperationCanceledException();
        });
    }

    public static int Run(string[] words)
    {
        if (words is not [var folder, var saves, ..] || words.Length > 7)
        {
            Console.Error.WriteLine("Write it as: contrary DIR SAVES [SEED] [MISSIONS] [FIRST] [STEP] [THREADS]");
            return 1;
        }
        int Number(int place, int usual) => words.Length > place ? int.Parse(words[place], CultureInfo.InvariantCulture) : usual;
        var (seed, missions, first, step, threads) = (Number(2, 1), Number(3, 3), Number(4, 1), Number(5, 1), Number(6, 3));
        Directory.CreateDirectory(folder);
        SavedPlaces.Play(Directory.GetDirectories(saves).Order().Skip(first - 1).Where((_, place) => place % step == 0), threads, save =>
        {
            using var run = new ContraryRun(folder, save, seed);
            run.Play(missions);
        });
        return 0;
    }

    public void Dispose()
    {
        _referee.Dispose();
        _level.Dispose();
    }

    private void Play(int missions)
    {
        var mission = "";
        try
        {
            _player.Begin();
            for (; missions > 0; missions--)
            {
                var island = _level.Save.LastIslandLocation;
                _player.Stray(_whim, _whim.Next(1, 5));
                _player.ComeBack(island);
                if (!_player.Travel())
                    break;
                mission = MissionsManager.Instance!.CurrentMission!.Id;
                FilmRun.KeepSave(_level.World, Path.Combine(_folder, "saves", $"{_name}-{_seed}"));
                _player.Deeds.Add($"=> {mission}");
                var begun = _player.Time;
                _player.LongestWait = default;
                switch (_whim.Next(3))
                {
                    case 0:
                        _player.PlayMission();
                        break;
                    case 1:
                        _player.PlayMissionLate(Dawdle);
                        break;
                    default:
                        PlayWithBreaks(mission);
                        break;
                }
                var (wait, until) = _player.LongestWait;
                _player.Deeds.Add($"<= {_player.Time - begun:0} s, waited {wait:0} s for {until}");
                if (wait > LongWait)
                    Note(mission, "WAIT", $"{wait:0} s until {until}, {_player.Time - begun:0} s in all");
            }
            _referee.Look();
            foreach (var fault in _referee.Faults)
                Note(mission, "FAULT", fault);
            Note(mission, "ok", "");
        }
        catch (Exception end)
        {
            // Whatever has gone wrong here, the runs from other places go on.
            var isStuck = end is StuckException or StrayedException;
            Note(mission, isStuck ? "STUCK" : "ERROR", isStuck ? end.Message : $"{end}");
            FilmRun.KeepSave(_level.World, Path.Combine(_folder, "stuck", $"{_name}-{_seed}"));
        }
    }

    /// <summary>Plays a mission, and in the midst of it closes the game or kills it.</summary>
    private void PlayWithBreaks(string mission)
    {
        var island = _level.Save.LastIslandLocation;
        for (var breaks = _whim.Next(1, 5); !_level.Save.WasTutorialCompleted(mission); breaks--)
        {
            _breakTime = breaks > 0 ? _referee.Time + 40 * _whim.NextDouble() : double.PositiveInfinity;
            try
            {
                _player.ComeBack(island);
                _player.PlayMission();
            }
            catch (OperationCanceledException)
            {
                _breakTime = double.PositiveInfinity;
                var isKilled = _whim.Next(3) == 0;
                _player.Deeds.Add(isKilled ? $"({_player.Time:0} s: is killed)" : $"({_player.Time:0} s: breaks off)");
                _player.Quit(isKilled);
            }
        }
        _breakTime = double.PositiveInfinity;
    }

    /// <summary>Lets the player do something else while a reward waits on the card.</summary>
    private void Dawdle()
    {
        _player.Deeds.Add("(late)");
        _player.Stray(_whim, _whim.Next(1, 4));
        if (_whim.Next(2) == 0)
            return;
        _player.Deeds.Add("quits");
        _player.Quit();
    }

    private void Note(string mission, string kind, string what)
    {
        var line = $"{_name}\t{_seed}\t{kind}\t{mission}\t{what.ReplaceLineEndings(" ")}\t{string.Join(" | ", _player.Deeds)}";
        lock (Console.Out)
        {
            Console.WriteLine(line);
            File.AppendAllText(Path.Combine(_folder, "found.tsv"), line + "\n");
        }
    }
}
