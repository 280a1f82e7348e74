using System.Numerics;
using Tidemark.Desktop.Play;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Shows where the arrow hangs at each place of the road: in a picture, and in metres, so that two runs can be compared.</summary>
internal static class HintsRun
{
    private const float Introduction = 8;                   // seconds: the mission shows its place first, and then the arrow leads to what the hero lacks for it
    private const float Patience = 20;                      // seconds until there is an arrow
    private const float Look = 2;                           // seconds

    public static int Run(string[] words)
    {
        if (words is not [var folder, var saves, .. var names])
        {
            Console.Error.WriteLine("Write it as: hints DIR SAVES [PARTS OF THEIR NAMES]");
            return 1;
        }
        using var stage = new Stage((1280, 720), isHidden: true);
        using var camera = new PictureTaker(stage, stage.Window.Size);
        foreach (var save in Directory.GetDirectories(saves).Order().Where(save => names.Length == 0 || names.Any(Path.GetFileName(save)!.Contains)))
            Show(save, stage, camera, Path.Combine(folder, $"{Path.GetFileName(save)}.png"));
        return 0;
    }

    private static void Show(string save, Stage stage, PictureTaker camera, string picture)
    {
        var (start, name) = ((string?)save, Path.GetFileName(save));
        using var level = new PlayedLevel(now: FilmRun.FindTime(save), hasPrologue: true, prepare: world => FilmRun.Prepare(world, ref start, "en"), platform: stage.Platform);
        var (world, player) = (level.World, new Player(level));
        player.Begin();
        player.Rest(Introduction);
        if (!player.Stand(() => GameplayCamera.Instance is { IsWanted: false } && world.Find<HintArrow>() is not null, Patience) || world.Find<HintArrow>() is not { } arrow)
        {
            Console.WriteLine($"{name}\tno arrow");
            return;
        }
        var goal = world.CreateObject("Goal").Transform;
        goal.Position = arrow.Goal;
        var isThere = false;
        GameplayCamera.Instance!.FocusTarget(level.Session, goal, 0, Look, () => isThere = true, isAsked: true);
        player.Wait(() => isThere, Patience);
        player.Wait(() => false, Look / 2);
        // An arrow that gives way to the hero or to a card is shown all the same.
        arrow.Transform.LocalScale = Vector3.One;
        world.Tick();
        camera.Take(world, picture);
        var tip = arrow.Transform.Position;
        Console.WriteLine(FormattableString.Invariant($"{name}\t{tip.Y - FindTop(world, arrow):0.00} over it\tat {tip.X:0.00} {tip.Y:0.00} {tip.Z:0.00}\tfor {arrow.Goal.X:0.00} {arrow.Goal.Y:0.00} {arrow.Goal.Z:0.00}"));
    }

    /// <summary>The highest point of all models above or below the tip of the arrow.</summary>
    private static float FindTop(World world, HintArrow arrow)
    {
        var (tip, top) = (arrow.Transform.Position, arrow.Goal.Y);
        foreach (var model in world.FindAll<Model>())
        {
            if (model.Mesh is not { } mesh || !model.Bounds.Contains(tip with { Y = model.Bounds.Center.Y }) || model.GetComponentInParent<HintArrow>() is not null || model.GetComponentInParent<PlayerCharacter>() is not null)
                continue;
            for (var i = 0; i < mesh.Indices.Length; i += 3)
                top = MathF.Max(top, FindHeight(Corner(i), Corner(i + 1), Corner(i + 2), tip));

            Vector3 Corner(int index) => model.Transform.TransformPoint(mesh.Vertices[mesh.Indices[index]].Position);
        }
        return top;
    }

    /// <summary>The height of a triangle where it lies above or below a place; endlessly low where it does not.</summary>
    private static float FindHeight(Vector3 a, Vector3 b, Vector3 c, Vector3 place)
    {
        var (toB, toC, way) = (b - a, c - a, place - a);
        var area = toB.X * toC.Z - toB.Z * toC.X;
        var (u, v) = ((way.X * toC.Z - way.Z * toC.X) / area, (toB.X * way.Z - toB.Z * way.X) / area);
        return u >= 0 && v >= 0 && u + v <= 1 ? a.Y + u * toB.Y + v * toC.Y : float.NegativeInfinity;
    }
}
