using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Plays an island for ten minutes and prints how smooth that was as one JSON line, in milliseconds.</summary>
internal static class WalkRun
{
    /// <summary>Milliseconds that a tick may take.</summary>
    public const double Smooth = 8;

    private const double Length = 600;          // seconds

    /// <param name="halves">"ticks" or "pictures"; none for both. Pictures may be of another island than the first.</param>
    public static int Run(string[] halves)
    {
        var figures = JsonSerializer.SerializeToNode(halves is ["pictures", ..] ? PictureWalk.Play(halves.ElementAtOrDefault(1)) : TickWalk.Play())!.AsObject();
        if (halves is [])
        {
            // The pictures get a process of their own, in which nothing has happened yet.
            using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["walk", "pictures"]) { RedirectStandardOutput = true })!;
            var lines = process.StandardOutput.ReadToEnd().Trim().Split('\n');
            process.WaitForExit();
            if (process.ExitCode != 0)
                return process.ExitCode;
            foreach (var (name, figure) in JsonNode.Parse(lines[^1])!.AsObject())
                figures[name] = figure?.DeepClone();
        }
        Console.WriteLine(figures.ToJsonString());
        return 0;
    }

    public static void Walk(Player player)
    {
        player.Begin();
        while (player.Time < Length && MissionsManager.Instance!.CurrentMission is not null)
            player.PlayMission();
    }
}
