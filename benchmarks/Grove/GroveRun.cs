using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Tidemark.Desktop.Play;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Windows;

namespace Tidemark.Benchmarks.Grove;

/// <summary>Draws the grove and prints what a picture costs, in the form that other engines print for the same scene.</summary>
internal static class GroveRun
{
    private const int ShownFrame = 210;
    private const double MostTime = 45_000;         // a slow run stops early and tells how many pictures it timed

    public static int Run()
    {
        // Showing a picture costs time too, so without a display a virtual one is used, as for the other engines.
        if (VirtualDisplay.IsNeeded)
            return VirtualDisplay.Run("grove");
        var trees = int.Parse(Setting("TREES", "2000"), CultureInfo.InvariantCulture);
        var hasLabels = Setting("UI", "1") != "0";
        var shot = Setting("SHOT", "");

        using var window = new GameWindow((1280, 720), isHidden: false);
        using var light = new StreamReader(typeof(GroveRun).Assembly.GetManifestResourceStream("grove.glsl")!);
        var texts = new ShaderText();
        texts.Replace("surface.glsl", light.ReadToEnd());
        using var device = new GraphicsDevice(window.Gl, texts) { Wish = new PictureQuality(0, 1, ShadowKind.HardOnly, ShadowResolution.Medium, HasSwayingShadows: false) };
        using var font = new OneFont(Setting("FONT", "/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf"));
        using var world = new World(platform: new Platform { Window = window, Graphics = device, Glyphs = font }) { ThrowsErrors = true };
        var level = new LevelLook { SunFrom = new Vector3(-0.5f, 1, -0.4f) };
        world.CreateObject("Look").AddComponent<Look>(look => look.Level = level);
        var scene = new GroveScene(world, trees, hasLabels);

        FreedMemory.Keep();
        var times = new List<double>();
        var watch = new Stopwatch();
        double firstFrame = 0, allThreads = 0, thisThread = 0;
        for (var frame = 0; frame < GroveScene.WarmUp + GroveScene.Timed; frame++)
        {
            scene.Advance(frame);
            device.Draw(world.Graphics.Pictures, 1, window.Target);
            if (shot.Length > 0 && frame == ShownFrame)
            {
                File.WriteAllBytes(shot, Png.Encode(device.Read(window.Target), window.Target.Width, window.Target.Height));
                return 0;
            }
            window.Show();
            var time = watch.Elapsed.TotalMilliseconds;
            watch.Restart();
            if (frame == 0)
                firstFrame = ProcessCost.SinceStart;
            if (frame == GroveScene.WarmUp - 1)
                (allThreads, thisThread) = (ProcessCost.AllThreads, ProcessCost.ThisThread);
            if (frame >= GroveScene.WarmUp)
                times.Add(time);
            if (times.Count > 20 && ProcessCost.SinceStart > MostTime)
                break;
        }
        allThreads = (ProcessCost.AllThreads - allThreads) / times.Count;
        thisThread = (ProcessCost.ThisThread - thisThread) / times.Count;
        times.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $$"""{"engine":"Tidemark","trees":{{trees}},"ui":{{(hasLabels ? "true" : "false")}},"frames":{{times.Count}},"frame_ms_median":{{times[times.Count / 2]:0.0}},"frame_ms_p95":{{times[times.Count * 95 / 100]:0.0}},"cpu_ms_per_frame":{{allThreads:0.0}},"main_thread_ms_per_frame":{{thisThread:0.0}},"peak_mb":{{ProcessCost.PeakMegabytes:0}},"first_frame_ms":{{firstFrame:0}},"draw_calls":{{device.DrawCalls}}}"""));
        return 0;
    }

    private static string Setting(string name, string otherwise) =>
        Environment.GetEnvironmentVariable($"GROVE_{name}") is { Length: > 0 } value ? value : otherwise;
}
