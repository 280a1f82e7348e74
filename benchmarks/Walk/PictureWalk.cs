using Tidemark.Desktop.Play;
using Tidemark.Desktop.Rendering;
using Tidemark.Game;
using Tidemark.Game.Tests;

namespace Tidemark.Benchmarks.Walk;

/// <summary>
/// The walk as the program shows it, with ground, letters and icons. Only some ticks are drawn, to keep it short; a thing that is seen
/// for the first time costs as much in a later picture.
/// </summary>
internal static class PictureWalk
{
    private const int TicksApart = 12;
    private const float FirstSeconds = 12;

    /// <summary>A new game from its very first scene, as the program begins it.</summary>
    private const string NewGame = "new";

    /// <param name="island">The island to play on; none for the first one, and "new" to play all that comes before it, too.</param>
    public static object Play(string? island)
    {
        var ticker = new Ticker();
        using var stage = new Stage((1280, 720), isHidden: true);
        stage.Device.Wish = PictureQuality.Steps[PictureQuality.WithoutCard];
        var isNew = island == NewGame;
        using var level = new PlayedLevel(platform: stage.Platform, hasPrologue: isNew);
        if (!isNew && island is not null)
        {
            level.SkipTo(island);
            level.Restart();
        }
        var rehearsal = isNew ? null : Rehearsal.Begin(level.World);
        Draw(level.World);
        if (!isNew)
            stage.Device.Rehearse(isPatient: false);
        // The time under the splash belongs to the start, so it is not measured here.
        while (!GameStart.IsOver)
        {
            ticker.Tick(level.World);
            Draw(level.World);
        }
        if (rehearsal is null)
        {
            stage.Device.RehearseSlowly();
            rehearsal = Rehearsal.Begin(level.World);
            level.World.SceneLoaded += RehearseSecond;
        }
        // The program runs the garbage collector behind the tide, and so does this run.
        level.World.SceneLoaded += scene =>
        {
            if (GameStart.IsLevel(scene.Name))
                Ticker.TidyAll();
        };
        var (ticks, pictures) = (new Diary(), new Diary(waits: true));
        var (calls, triangles) = (0, 0);
        var player = new Player(level, world =>
        {
            var isSeen = Diary.IsSeen;
            ticks.Play(ticker, world);
            // The first seconds of a new game are drawn whole: shaders that are got ready little by little then take as long as in the window.
            if (world.Clock.Frame % TicksApart == 0 || isNew && world.Clock.UnscaledTime < FirstSeconds)
            {
                pictures.Begin();
                Draw(world);
                if (!isSeen)
                    return;
                pictures.End(world.Clock.UnscaledTime);
                (calls, triangles) = (Math.Max(calls, stage.Device.DrawCalls), Math.Max(triangles, stage.Device.Triangles));
            }
            // While other threads are busy, ticks that are not drawn take as long as in play, so that these threads get their time.
            else if (!rehearsal.IsCompleted || AreOthersBusy())
            {
                Thread.Sleep(TimeSpan.FromSeconds(Clock.Step));
            }
        });
        if (isNew)
            player.PlayPrologue();
        WalkRun.Walk(player);
        ticks.TellLongest("shown tick");
        pictures.TellLongest("picture");
        return new
        {
            island,
            longestShownTick = Math.Round(ticks.Longest, 2),
            shownTicksAbove8 = ticks.CountAbove(WalkRun.Smooth),
            longestPicture = Math.Round(pictures.Longest, 1),
            usualPicture = Math.Round(pictures.Usual, 1),
            picturesAbove100 = pictures.CountAbove(100),
            picturesAboveTwiceUsual = pictures.CountAbove(2 * pictures.Usual),
            mostDrawCalls = calls,
            mostTriangles = triangles,
        };

        void RehearseSecond(Scene scene)
        {
            if (!GameStart.IsLevel(scene.Name))
                return;
            level.World.SceneLoaded -= RehearseSecond;
            stage.Device.Rehearse(isPatient: true);
        }

        void Draw(World world)
        {
            stage.Draw(world, 1);
            stage.Window.Gl.Finish();
        }
    }

    private static bool AreOthersBusy()
    {
        ThreadPool.GetMaxThreads(out var all, out _);
        ThreadPool.GetAvailableThreads(out var idle, out _);
        return idle < all;
    }
}
