namespace Tidemark.Game;

public static class EasingFunction
{
    /// <summary>Begins almost level and ends steeply. It starts a thousandth of the way above the start.</summary>
    public static float EaseInExpo(float start, float end, float value) => start + (end - start) * MathF.Pow(2, 10 * (value - 1));
}
