using System.Diagnostics;
using Tidemark.Game.Rook;

namespace Tidemark.Game.Edition;

/// <summary>Measures once how fast the device draws.</summary>
public sealed class DevicePerformanceDetecter : SingletonBehaviour<DevicePerformanceDetecter>
{
    private const string IsDetectedKey = "DevicePerformanceChecker.IsDetected";
    private const string IsLowQualityKey = "DevicePerformanceChecker.IsLowQuality";
    private const int Frames = 11;
    private const int Batch = 100;                      // pictures that are drawn before the time is checked again
    private const int MostBatches = 1000;
    private const double FrameTime = 16;                // milliseconds of drawing in each frame
    private const double LowScore = 120;                // pictures in a millisecond; a device that draws fewer is slow
    private const int Side = 64;                        // pixels

    public static bool IsDetected => GameData.GetBool(IsDetectedKey);
    public static bool IsLowQuality => GameData.GetBool(IsLowQualityKey);

    /// <param name="completed">Called with whether the device is slow.</param>
    public void Detect(Action<bool>? completed = null)
    {
        if (IsDetected)
            completed?.Invoke(IsLowQuality);
        else
            StartRoutine(Measure(completed));
    }

    private IEnumerator<Wait> Measure(Action<bool>? completed)
    {
        var (from, to) = (new Texture(1, 1) { Pixels = [default] }, new RenderTexture(Side, Side));
        var (pictures, time) = (0L, 0d);
        for (var frame = 0; frame < Frames; frame++)
        {
            yield return Wait.EndOfFrame;
            var start = Stopwatch.GetTimestamp();
            for (var batch = 0; batch < MostBatches && Stopwatch.GetElapsedTime(start).TotalMilliseconds < FrameTime; batch++)
            {
                for (var i = 0; i < Batch; i++)
                    World.Platform.Graphics.Copy(from, to);
                pictures += Batch;
            }
            time += Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        GameData.SetBool(IsLowQualityKey, pictures / time < LowScore);
        GameData.SetBool(IsDetectedKey, true);
        completed?.Invoke(IsLowQuality);
    }
}
