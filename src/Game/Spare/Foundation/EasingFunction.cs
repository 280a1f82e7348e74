namespace Tidemark.Game;

public static class EasingFunction
{
    /// <summary>A curve that begins almost flat and ends steeply.</summary>
    public static float EaseInExpo(float start, float end, float value) => start + (end - start) * MathF.Pow(2, 10 * (value - 1));
}
