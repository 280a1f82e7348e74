using System.Diagnostics;
using Tidemark.Benchmarks;
using Tidemark.Benchmarks.Chance;
using Tidemark.Benchmarks.Grove;
using Tidemark.Benchmarks.Walk;

// The pictures have a run of their own, since they need a window.
if (args is ["grove"])
    return GroveRun.Run();

// Ten minutes of the game, first without being seen and then drawn.
if (args is ["walk", .. var halves] && halves is [] or ["ticks"] or ["pictures"] or ["pictures", _])
    return WalkRun.Run(halves);

// The program itself, from its start until the hero can walk.
if (args is ["start"])
    return StartRun.Run();

// Each level, opened as a voyage opens it.
if (args is ["levels", .. var islands])
    return LevelsRun.Run(islands);

// The play of the walk, to be looked at.
if (args is ["film", .. var wishes])
    return FilmRun.Run(wishes);

// The whole road in one save, from the first scene to the last mission.
if (args is ["road", .. var way])
    return RoadRun.Run(way);

// The same road for a player with a mind of his own.
if (args is ["contrary", .. var whims])
    return ContraryRun.Run(whims);

// The same road for a player who only follows the arrow.
if (args is ["arrow", .. var hints])
    return ArrowRun.Run(hints);

// The arrow itself at each place of that road, with pictures.
if (args is ["hints", .. var shown])
    return HintsRun.Run(shown);

// How often things on the screen cover each other on that road.
if (args is ["crowd", .. var looks])
    return CrowdRun.Run(looks);

// The player of the tests in each cave, with pictures.
if (args is ["caves", var album, .. var wanted])
    return CaveRun.Run(album, wanted);

// A home with all that can be bought, with pictures.
if (args is ["home", var rooms])
    return HomeRun.Run(rooms);

// An hour in which random input and the player of the tests take turns.
if (args is ["chance", .. var numbers])
    return ChanceRun.Run(numbers);

// Without a name all benchmarks run, each in a process of its own; with names only those.
var known = typeof(Benchmark).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Benchmark))).OrderBy(type => type.FullName).ToArray();
if (args is ["--only", var single])
{
    ((Benchmark)Activator.CreateInstance(Array.Find(known, type => type.Name == single)!)!).Run(new Table());
    return 0;
}
if (args.FirstOrDefault(name => !Array.Exists(known, type => type.Name == name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no benchmark '{unknown}'. There are: {string.Join(", ", known.Select(type => type.Name))}.");
    return 1;
}
Table.PrintHeader();
foreach (var type in known)
{
    if (args.Length > 0 && !args.Contains(type.Name))
        continue;
    Console.WriteLine(type.Name);
    using var process = Process.Start(Environment.ProcessPath!, ["--only", type.Name]);
    process.WaitForExit();
    if (process.ExitCode != 0)
        return process.ExitCode;
}
return 0;
