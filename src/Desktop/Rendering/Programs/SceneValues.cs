using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>What all surfaces of one picture share, in the same order as the block "Scene" of the shaders.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SceneValues
{
    private const int MostLamps = 4;
    private const float UsualSea = -0.7f;
    private const float UsualGround = 1000;

    public Matrix4x4 View;
    public Vector4 Eye, SunFrom, Sun, Sky, Bounce, Haze, HazeRange, ShadowSlant, ShadowScale, ShadowFrom, Ground, Wave;
    public LampValues LampPlaces, LampColors;

    /// <param name="between">The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</param>
    /// <param name="place">The matrix from the camera's space into the world.</param>
    /// <param name="view">The matrix from the world to the picture.</param>
    public SceneValues(CameraPicture picture, float between, in Matrix4x4 place, in Matrix4x4 view)
    {
        var (level, before, share) = (picture.Level, picture.LevelBefore ?? picture.Level, picture.LevelShare);
        var size = picture.Ground?.Size ?? UsualGround;
        var shift = new Vector2(0.5f) - (picture.Ground?.Center ?? Vector2.Zero) / size;
        var (haze, hazeBefore) = (level.Haze, before.Haze);
        var start = float.Lerp(hazeBefore.Start, haze.Start, share);
        View = view;
        // The time of the sea and the wind starts anew each hour, before it is too large for the graphics card to count finely.
        Eye = new Vector4(place.Translation, (float)((picture.Time + (between - 1) * Clock.Step) % 3600));
        // The sun leaps to its new place. If it moved there slowly, all shadows would have to be drawn anew in each picture.
        SunFrom = new Vector4(Vector3.Normalize(level.SunFrom), picture.Ground?.Sea ?? UsualSea);
        Sun = new Vector4(Vector3.Lerp(before.Sun, level.Sun, share), level.HasSea ? 1 : 0);
        Sky = new Vector4(Vector3.Lerp(before.Sky, level.Sky, share), 0);
        Bounce = new Vector4(Vector3.Lerp(before.Bounce, level.Bounce, share), 0);
        Haze = new Vector4(Vector3.Lerp(Linear(hazeBefore.Color), Linear(haze.Color), share), picture.HasFog ? float.Lerp(hazeBefore.Most, haze.Most, share) : 0);
        HazeRange = new Vector4(start, 1 / MathF.Max(float.Lerp(hazeBefore.End, haze.End, share) - start, 0.01f), 0, 0);
        Ground = new Vector4(1 / size, size * 0.8f, shift.X, shift.Y);
        Wave = WaveOf(picture, between);
        for (var i = 0; i < Math.Min(picture.Lamps.Count, MostLamps); i++)
        {
            var lamp = picture.Lamps[i];
            LampPlaces[i] = new Vector4(Vector3.Lerp(lamp.Before, lamp.Now, between), 1 / MathF.Max(lamp.Reach, 0.01f));
            LampColors[i] = new Vector4(lamp.Color, 0);
        }
    }

    /// <summary>Converts an sRGB colour into the light that the shaders calculate with. Squaring is close enough.</summary>
    public static Vector3 Linear(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);

    /// <summary>Where the wave of rising land begins, how far it has run, and how wide it is; zero if no land rises.</summary>
    public static Vector4 WaveOf(CameraPicture picture, float between) =>
        picture.Wave is { } wave ? new Vector4(wave.Start, wave.Front - wave.Step * (1 - between), wave.Width) : Vector4.Zero;

    [InlineArray(MostLamps)]
    public struct LampValues
    {
        private Vector4 _first;
    }
}
